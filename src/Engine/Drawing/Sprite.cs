using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>A piece of a texture with a size in authored units, 100 to the world unit.</summary>
public sealed class Sprite : IAsset
{
    public const float UnitsPerWorldUnit = 100;

    /// <summary>Shows a rectangle of pixels, counted from the texture's top left, at <paramref name="density"/> pixels a unit.</summary>
    public Sprite(string name, Texture texture, Rect pixels, float density = 1)
    {
        (Name, Texture, Pixels) = (name, texture, pixels);
        Size = pixels.Size / density;
        Region = texture.Region(pixels.Min.X, pixels.Min.Y, pixels.Width, pixels.Height);
    }

    /// <summary>Shows a whole texture.</summary>
    public Sprite(Texture texture, float density = 1) : this(texture.Name, texture, new Rect(Vector2.Zero, texture.Size), density) { }

    public string Name { get; }

    public Texture Texture { get; }

    /// <summary>The rectangle in the texture, in pixels from its top left.</summary>
    public Rect Pixels { get; }

    /// <summary>The same for a quad.</summary>
    public Corners Region { get; }

    /// <summary>Width and height in authored units.</summary>
    public Vector2 Size { get; }

    /// <summary>The point that lies on the node: 0 is left and bottom, 1 right and top.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>What keeps its size when the sprite is stretched, in authored units.</summary>
    public Border Border { get; init; }

    /// <summary>How solid the picture is at a point between 0 and 1 from the lower left.</summary>
    public float AlphaAt(Vector2 place) => Rect.Unit.Contains(place)
        ? Texture.AlphaAt((int)(Pixels.Min.X + place.X * Pixels.Width), (int)(Pixels.Min.Y + (1 - place.Y) * Pixels.Height))
        : 0;

    public override string ToString() => $"Sprite '{Name}'";
}
