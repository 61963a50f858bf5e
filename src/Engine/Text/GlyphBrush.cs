using SkiaSharp;

namespace Vexa.Engine.Text;

/// <summary>Paints single glyphs in white: fattened, with round corners, and as wide round the edge as an outline needs.</summary>
internal sealed class GlyphBrush : IDisposable
{
    private readonly SKPaint paint = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
    private readonly Dictionary<(byte Face, float Size), SKFont> fonts = [];
    private byte[] pixels = new byte[64 * 64 * 4];

    /// <summary>The painted pixels: rows from the top, four bytes each.</summary>
    public ReadOnlySpan<byte> Pixels => pixels.AsSpan(0, Width * Height * 4);

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>From the glyph's origin to the left edge of the picture.</summary>
    public int Left { get; private set; }

    /// <summary>From the baseline up to the top edge of the picture.</summary>
    public int Top { get; private set; }

    /// <summary>Paints a glyph; false when there is nothing to see of it.</summary>
    /// <param name="glyph">Which one, and how.</param>
    public bool Paint(in GlyphKey glyph)
    {
        var face = Fonts.Face(glyph.Face);
        var size = glyph.PixelSize;
        using var path = FontFor(face, size).GetGlyphPath(glyph.Id);
        if (path is null || path.IsEmpty)
            return false;
        var stroke = face.Look.StrokeAt(size) + 2 * glyph.PixelOutline;
        var bounds = path.Bounds;
        bounds.Inflate(stroke / 2 + 1, stroke / 2 + 1);
        bounds.Offset(glyph.PixelPhase, 0);
        Left = (int)MathF.Floor(bounds.Left);
        Top = -(int)MathF.Floor(bounds.Top);
        Width = (int)MathF.Ceiling(bounds.Right) - Left;
        Height = (int)MathF.Ceiling(bounds.Bottom) + Top;
        using var corners = face.Look.Round > 0 ? SKPathEffect.CreateCorner(face.Look.Round * size) : null;
        paint.PathEffect = corners;
        paint.Style = stroke > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = stroke;
        Draw(path, glyph.PixelPhase - Left);
        paint.PathEffect = null;
        return true;
    }

    public void Dispose()
    {
        paint.Dispose();
        foreach (var font in fonts.Values)
            font.Dispose();
        fonts.Clear();
    }

    private unsafe void Draw(SKPath path, float x)
    {
        var length = Width * Height * 4;
        if (pixels.Length < length)
            pixels = new byte[length * 2];
        pixels.AsSpan(0, length).Clear();
        fixed (byte* target = pixels)
        {
            var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var surface = SKSurface.Create(info, (nint)target, Width * 4);
            surface.Canvas.Translate(x, Top);
            surface.Canvas.DrawPath(path, paint);
        }
    }

    private SKFont FontFor(FontFace face, float size)
    {
        if (fonts.TryGetValue((face.Index, size), out var known))
            return known;
        if (fonts.Count >= 256)
        {
            foreach (var old in fonts.Values)
                old.Dispose();
            fonts.Clear();
        }
        var font = new SKFont(face.Typeface, size) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        fonts.Add((face.Index, size), font);
        return font;
    }
}
