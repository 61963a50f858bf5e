/*
 * Draws sprites with Skia on first use and keeps them by name. Each public method hands Draw a
 * name, a size and a drawing function, which runs only if the name is not yet known. Callers that
 * ask for the same picture therefore share one Sprite, and changes for a single view belong on the
 * view.
 */
using SkiaSharp;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>Small pictures drawn on the spot, so that the drawing scenes need no content.</summary>
internal static class Samples
{
    private static readonly SKColor Outline = SKColor.Parse("#2B1D33");
    /// <summary>
    /// The key is all that tells pictures apart, so whatever changes the drawing must be part of
    /// it, as the colour is in "Blob #FF9F38".
    /// </summary>
    private static readonly Dictionary<string, Sprite> Drawn = [];

    /// <summary>A round fellow with eyes that look to the left.</summary>
    public static Sprite Blob(string colour = "#6BCB5C") => Draw("Blob " + colour, 128, canvas =>
    {
        using var body = SKPath.ParseSvgPathData("M14 104C8 30 40 14 66 14C96 14 120 40 114 104C90 118 38 118 14 104Z");
        var light = SKColor.Parse(colour);
        canvas.DrawPath(body, Fill(light));
        // The shading circles are larger than the body, so they are clipped to it. The clip has to
        // be gone before the outline is drawn, or it would cut off the outer half of the stroke.
        canvas.Save();
        canvas.ClipPath(body, antialias: true);
        canvas.DrawCircle(40, 34, 70, Fill(Mix(light, SKColors.White, 0.25f)));
        // Covers most of the lighter circle before it and leaves a bright rim at the upper left.
        canvas.DrawCircle(50, 50, 62, Fill(light));
        canvas.DrawCircle(30, 130, 60, Fill(Mix(light, Outline, 0.15f)));
        canvas.Restore();
        canvas.DrawPath(body, Stroke(5));
        foreach (var x in (ReadOnlySpan<float>)[42, 74])
        {
            canvas.DrawOval(x, 62, 12, 15, Fill(SKColors.White));
            canvas.DrawOval(x, 62, 12, 15, Stroke(3));
            // The pupil sits 5 to the left of the eye's middle.
            canvas.DrawCircle(x - 5, 64, 6, Fill(Outline));
        }
        canvas.DrawArc(new SKRect(44, 76, 72, 94), 10, 140, false, Stroke(4));
    });

    /// <summary>Calm ground that repeats without a seam.</summary>
    public static Sprite Tile() => Draw("Tile", 128, canvas =>
    {
        canvas.Clear(SKColor.Parse("#5E8C7A"));
        // Two lighter squares on a diagonal make a chequerboard that continues across the edges,
        // and both dots lie wholly inside, so no edge cuts through them.
        canvas.DrawRect(0, 0, 64, 64, Fill(SKColor.Parse("#64937F")));
        canvas.DrawRect(64, 64, 64, 64, Fill(SKColor.Parse("#64937F")));
        canvas.DrawCircle(32, 96, 5, Fill(SKColor.Parse("#7BA88F")));
        canvas.DrawCircle(92, 30, 7, Fill(SKColor.Parse("#7BA88F")));
    });

    /// <summary>A bright round glow that fades to nothing.</summary>
    public static Sprite Glow() => Draw("Glow", 64, canvas =>
    {
        using var paint = new SKPaint();
        // The radius of 31 lets the glow reach zero just inside the 64 wide picture, so no hard
        // edge shows.
        paint.Shader = SKShader.CreateRadialGradient(
            new SKPoint(32, 32), 31, [SKColors.White, SKColors.White.WithAlpha(110), SKColors.White.WithAlpha(0)], [0, 0.35f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, 64, 64, paint);
    });

    public static Sprite Star(string colour = "#FFB52E") => Draw("Star " + colour, 64, canvas =>
    {
        using var path = SKPath.ParseSvgPathData("M32 5L40 22L59 24L45 37L49 56L32 46L15 56L19 37L5 24L24 22Z");
        canvas.DrawPath(path, Fill(SKColor.Parse(colour)));
        canvas.DrawPath(path, Stroke(3));
    });

    private static Sprite Draw(string name, int size, Action<SKCanvas> draw)
    {
        if (Drawn.TryGetValue(name, out var known))
            return known;
        // The pixels go to the texture as raw bytes, four to a pixel in the order red, green,
        // blue, alpha, with the colours already multiplied by alpha.
        var info = new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
            draw(canvas);
        // Bytes gives an array of its own, so the texture can outlive the bitmap, which is
        // disposed of on return.
        return Drawn[name] = new Sprite(new Texture(name, size, size, bitmap.Bytes) { IsReducible = true });
    }

    /// <summary>
    /// A share of 0 gives from and 1 gives to; fractions are cut off, so 100 towards 255 by 0.25
    /// gives 138. The share must stay between 0 and 1 to fit a byte, and the result is opaque.
    /// </summary>
    private static SKColor Mix(SKColor from, SKColor to, float share) => new(
        (byte)(from.Red + (to.Red - from.Red) * share),
        (byte)(from.Green + (to.Green - from.Green) * share),
        (byte)(from.Blue + (to.Blue - from.Blue) * share));

    private static SKPaint Fill(SKColor colour) => new() { Color = colour, IsAntialias = true };

    private static SKPaint Stroke(float width) => new()
    {
        Color = Outline, IsAntialias = true, IsStroke = true, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round,
    };
}
