using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>What drawing and hitting need of one frame: its sprite, its size in the world, and its collision box.</summary>
public readonly record struct FrameUVInfo(Sprite sprite, Vector2 size, ContentBorder border)
{
    /// <summary>From the entity's place to the middle of the picture.</summary>
    public Vector2 Middle => (new Vector2(0.5f) - sprite.Pivot) * size;

    /// <summary>The box is what lies inside the sprite's borders.</summary>
    public static FrameUVInfo Of(Sprite sprite)
    {
        var size = sprite.Size / Sprite.UnitsPerWorldUnit;
        var edge = sprite.Border;
        var inset = new Vector2(edge.Left + edge.Right, edge.Bottom + edge.Top) / Sprite.UnitsPerWorldUnit;
        var shift = new Vector2(edge.Left - edge.Right, edge.Bottom - edge.Top) / Sprite.UnitsPerWorldUnit;
        var frame = new FrameUVInfo(sprite, size, default);
        return frame with { border = new ContentBorder((size - inset) / 2, shift / 2 + frame.Middle) };
    }
}
