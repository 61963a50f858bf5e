/*
 * Goes through the visible entities marked with SpriteInstanceComponent, lets the base class's
 * Place fill one quad for each, and adds it to the list.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Draws the plain frames.</summary>
public sealed class DrawSpriteInstanceSystem : DrawSpriteSystem
{
    private readonly Filter<TransformComponent, SpriteIndexComponent> sprites =
        new Filter<TransformComponent, SpriteIndexComponent>().With<SpriteInstanceComponent>().Without<InvisibleComponet>();

    protected override void Draw(DrawList list, Quad quad)
    {
        foreach (var entity in sprites)
        {
            // The quad is reused: Place overwrites place and picture, the rest stays as shared.
            if (Place(entity, sprites.First(entity), sprites.Second(entity), ref quad))
                list.Add(quad);
        }
    }
}
