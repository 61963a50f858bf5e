/*
 * Draws an overview picture of the sound texts, one row each, by rendering them anew rather than
 * reading baked files. Write mixes the tracks and labels the rows; Draw fills a row column by
 * column, with the loudness above and the spectrum below. Pitches supplies each column's spectrum
 * through Transform, a recursive Fourier transform.
 */
using System.Numerics;
using SkiaSharp;

namespace Vexa.Forge;

/// <summary>One picture with every sound: how loud it is over time, and which pitches it holds.</summary>
public static class SoundSheet
{
    private const int Width = 1800, Margin = 200, Row = 150, Wave = 50, Window = 4096;
    private const float Lowest = 40, Octaves = 8.5f;

    /// <param name="filter">Shows only what lies below paths that contain this.</param>
    public static void Write(string contentFolder, string picture, string filter = "")
    {
        var texts = Directory.GetFiles(Path.Combine(contentFolder, "Sound"), "*.sound", SearchOption.AllDirectories)
            .Where(path => path.Contains(filter, StringComparison.OrdinalIgnoreCase)).Order(StringComparer.Ordinal).ToArray();
        var tracks = Workshop.MakeAll(texts, text => Mixdown.Of(new SoundText(text)));
        // A bitmap needs some height, so an empty selection still gets one blank row.
        using var sheet = new SKBitmap(Width, Math.Max(1, texts.Length) * Row);
        using var canvas = new SKCanvas(sheet);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var font = new SKFont(SKTypeface.Default, 13);
        canvas.Clear(new SKColor(0xFF1F1A38));
        for (var i = 0; i < texts.Length; i++)
        {
            canvas.DrawText(Path.GetFileNameWithoutExtension(texts[i]), 8, i * Row + 30, SKTextAlign.Left, font, ink);
            canvas.DrawText($"{tracks[i][0].Length / (float)Synth.Rate:0.00} s", 8, i * Row + 48, SKTextAlign.Left, font, ink);
            Draw(sheet, i * Row, tracks[i]);
        }
        using var file = File.Create(picture);
        sheet.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    private static void Draw(SKBitmap sheet, int top, float[][] tracks)
    {
        var columns = Width - Margin - 8;
        for (var x = 0; x < columns; x++)
        {
            // Each column covers its share of the samples, at least one, so tracks shorter than
            // the 1592 columns still fill the width. The product is a long because it would
            // overflow an int after about 30 seconds of sound.
            int from = (int)((long)tracks[0].Length * x / columns), to = Math.Max(from + 1, (int)((long)tracks[0].Length * (x + 1) / columns));
            var peak = 0f;
            for (var i = from; i < to; i++)
                peak = Math.Max(peak, Math.Max(MathF.Abs(tracks[0][i]), MathF.Abs(tracks[1][i])));
            for (var y = 0; y < peak * Wave; y++)
                sheet.SetPixel(Margin + x, top + Wave - y, new SKColor(0xFF46D9FF));

            var pitches = Pitches(tracks, from);
            for (var y = 0; y < Row - Wave - 8; y++)
            {
                // Height is logarithmic, so each octave takes equal room: from about 14480 Hz at
                // the top down to 40 Hz. A pitch of 440 Hz falls into bin 40 of the spectrum, and
                // the highest into bin 1345, within the 2048 that Pitches returns.
                var pitch = Lowest * MathF.Pow(2, Octaves * (1 - y / (float)(Row - Wave - 8)));
                // Brightness follows the logarithm of the magnitude: 0.025 and less is dark, 10
                // and more is full. The tiny addend keeps the logarithm finite in silence.
                var loud = Math.Clamp((MathF.Log10(pitches[(int)(pitch * Window / Synth.Rate)] + 1e-6f) + 1.6f) / 2.6f, 0, 1);
                sheet.SetPixel(Margin + x, top + Wave + 4 + y, new SKColor((byte)(31 + 224 * loud), (byte)(26 + 200 * loud * loud), (byte)(56 + 40 * loud)));
            }
        }
    }

    private static float[] Pitches(float[][] tracks, int from)
    {
        var wave = new Complex[Window];
        // The window fades in and out, so that cutting the wave off does not smear its pitches.
        // Past the track's end the rest stays zero.
        for (var i = 0; i < Window && from + i < tracks[0].Length; i++)
            wave[i] = (tracks[0][from + i] + tracks[1][from + i]) * (0.5 - 0.5 * Math.Cos(Math.Tau * i / Window));
        Transform(wave);
        // For real input the upper half only mirrors the lower one.
        return [.. wave.Take(Window / 2).Select(value => (float)value.Magnitude)];
    }

    /// <summary>
    /// Works in place and needs a length that is a power of two, since it halves down to single
    /// values.
    /// </summary>
    private static void Transform(Span<Complex> wave)
    {
        if (wave.Length == 1)
            return;
        var half = wave.Length / 2;
        var (even, odd) = (new Complex[half], new Complex[half]);
        for (var i = 0; i < half; i++)
            (even[i], odd[i]) = (wave[2 * i], wave[2 * i + 1]);
        Transform(even);
        Transform(odd);
        for (var i = 0; i < half; i++)
        {
            // One turned odd value serves two results, half the length apart, because the turn
            // there differs only in sign.
            var turned = Complex.FromPolarCoordinates(1, -Math.Tau * i / wave.Length) * odd[i];
            (wave[i], wave[i + half]) = (even[i] + turned, even[i] - turned);
        }
    }
}
