namespace Vexa.Engine.Text;

/// <summary>One picture of a glyph: at a size, with an outline of a width, moved by a part of a pixel.</summary>
internal readonly record struct GlyphKey
{
    /// <summary>Larger letters are enlarged from this size in pixels.</summary>
    public const float LargestSize = 320;

    private const float SizeSteps = 8;
    private const float OutlineSteps = 4;
    private const float Phases = 4;

    private readonly ushort size;
    private readonly byte outline;
    private readonly byte phase;

    /// <param name="glyph">What to show.</param>
    /// <param name="scale">Pixels to one unit of the layout.</param>
    /// <param name="outline">Width round the edge, in units of the layout.</param>
    /// <param name="fraction">The part of a pixel by which the glyph's place exceeds a whole one.</param>
    public GlyphKey(in PlacedGlyph glyph, float scale, float outline, float fraction)
    {
        (Face, Id) = (glyph.Face, glyph.Id);
        size = (ushort)MathF.Round(Math.Clamp(glyph.Size * scale, 1, LargestSize) * SizeSteps);
        this.outline = (byte)Math.Clamp(MathF.Round(outline * scale * OutlineSteps), 0, byte.MaxValue);
        phase = (byte)(fraction * Phases);
    }

    public byte Face { get; }

    public ushort Id { get; }

    public float PixelSize => size / SizeSteps;

    public float PixelOutline => outline / OutlineSteps;

    public float PixelPhase => phase / Phases;
}
