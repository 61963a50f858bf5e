using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Vexa.Engine.Text;

/// <summary>One opened font: what the shaper and the rasteriser need of it.</summary>
internal sealed class FontFace
{
    public FontFace(byte index, SKTypeface typeface, FaceLook look)
    {
        Index = index;
        Typeface = typeface;
        Look = look;
        using var blob = typeface.OpenStream(out var place).ToHarfBuzzBlob();
        using var face = new Face(blob, place);
        UnitsPerEm = typeface.UnitsPerEm;
        face.UnitsPerEm = typeface.UnitsPerEm;
        Shaping = new Font(face);
        Shaping.SetScale(UnitsPerEm, UnitsPerEm);
        Shaping.SetFunctionsOpenType();
    }

    public byte Index { get; }

    public SKTypeface Typeface { get; }

    public FaceLook Look { get; }

    public Font Shaping { get; }

    public int UnitsPerEm { get; }

    public bool Has(int codePoint) => Shaping.TryGetNominalGlyph(codePoint, out _);
}

/// <summary>How a face's letters are fattened, rounded and spaced, in shares of the text size.</summary>
/// <param name="Fat">How much wider every stroke gets.</param>
/// <param name="Round">Radius of the corners.</param>
/// <param name="Spacing">Added behind every letter.</param>
/// <param name="FatFrom">The size in pixels below which fat strokes would run into each other.</param>
internal readonly record struct FaceLook(float Fat, float Round, float Spacing, float FatFrom = 0)
{
    public float StrokeAt(float size) => size >= FatFrom ? Fat * size : 0;
}
