using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>Shows a sprite in the scene, once or repeated over an area.</summary>
public sealed class SpriteView : Renderer, IDrawable
{
    [Setting] public Sprite? Sprite { get; set; }

    /// <summary>Width and height in world units that the sprite is repeated over; zero shows it once in its own size.</summary>
    [Setting("tiled")] public Vector2 TiledSize { get; set; }

    /// <summary>It shows its sprite once, as that is.</summary>
    public bool IsPlain => this is { Material: null, SortingLayer: SortingLayer.Default, Order: 0 } && Colour == Colour.White && TiledSize == Vector2.Zero;

    IEnumerable<Texture> IDrawable.Textures => Sprite is null ? [] : [Sprite.Texture];

    /// <summary>What the sprite covers in the node's axes.</summary>
    public Rect Area
    {
        get
        {
            if (Sprite is not { } sprite)
                return default;
            var size = TiledSize == Vector2.Zero ? sprite.Size / Sprite.UnitsPerWorldUnit : TiledSize;
            return new Rect(-sprite.Pivot * size, (Vector2.One - sprite.Pivot) * size);
        }
    }

    protected override void Draw(in DrawContext context)
    {
        if (Sprite is not { } sprite)
            return;
        var colour = Look(out var effects);
        if (TiledSize == Vector2.Zero)
            context.Add(sprite, Area, colour, effects);
        else
            context.AddTiled(sprite, Area, sprite.Size / Sprite.UnitsPerWorldUnit, colour, effects);
    }
}
