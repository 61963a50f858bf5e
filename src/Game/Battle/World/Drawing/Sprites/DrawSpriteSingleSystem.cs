/*
 * Works on visible entities with SpriteComponent and a ColorComponent: Place fills in the quad,
 * then colour and flash are added before it goes to the list.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Draws the frames that have colours of their own.</summary>
public sealed class DrawSpriteSingleSystem : DrawSpriteSystem
{
    private readonly Filter<TransformComponent, SpriteIndexComponent, ColorComponent> sprites =
        new Filter<TransformComponent, SpriteIndexComponent, ColorComponent>().With<SpriteComponent>().Without<InvisibleComponet>();

    protected override void Draw(DrawList list, Quad quad)
    {
        foreach (var entity in sprites)
        {
            if (!Place(entity, sprites.First(entity), sprites.Second(entity), ref quad))
                continue;
            ref readonly var colour = ref sprites.Third(entity);
            quad.Colour = Colour.FromParts(colour.mainColor.X, colour.mainColor.Y, colour.mainColor.Z, colour.mainColor.W);
            // The quad serves all sprites in turn, so the effects have to be reset without a
            // flash; otherwise the next sprite would inherit the last one's. The flash counts only
            // if its fourth part is above 0.
            quad.Effects = colour.lerpColor.W > 0 ? Flash(colour.lerpColor) : default;
            list.Add(quad);
        }
    }

    private static Effects Flash(Vector4 colour)
    {
        var values = new EffectValues();
        values.Set("_LerpColor", colour);
        return values.Effects;
    }
}
