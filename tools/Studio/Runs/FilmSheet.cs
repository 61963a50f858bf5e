/*
 * Collects encoded pictures with their captions in memory until Write is called. The path decides
 * the form: with an extension it becomes one captioned grid in the order of adding, without one a
 * folder of separate files with the bytes unchanged.
 */
using SkiaSharp;

namespace Vexa.Studio;

/// <summary>The pictures of a run, side by side with their times.</summary>
internal sealed class FilmSheet
{
    private const int Columns = 5, Width = 576, Height = 288, Gap = 6;

    private readonly List<(string Caption, byte[] Picture)> pictures = [];

    public void Add(string caption, byte[] picture) => pictures.Add((caption, picture));

    /// <summary>One sheet, or into a folder each picture by itself.</summary>
    public void Write(string path)
    {
        if (!Path.HasExtension(path))
        {
            Directory.CreateDirectory(path);
            // Captions become file names here, so they must be valid as such, and a repeated one
            // overwrites the earlier picture.
            foreach (var (caption, picture) in pictures)
                File.WriteAllBytes(Path.Combine(path, $"{caption}.png"), picture);
            return;
        }
        // Rounds up: 7 pictures give (7 + 4) / 5 = 2 rows.
        var rows = (pictures.Count + Columns - 1) / Columns;
        using var surface = SKSurface.Create(new SKImageInfo(Columns * (Width + Gap), Math.Max(1, rows) * (Height + Gap)));
        using var font = new SKFont(SKTypeface.Default, 22);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var shade = new SKPaint { Color = new SKColor(0, 0, 0, 140) };
        foreach (var (number, (caption, picture)) in pictures.Index())
        {
            using var image = SKImage.FromEncodedData(picture);
            // Picture 6, counted from 0, lands in column 1 of row 1, at 582, 294. Other
            // proportions are stretched to the cell.
            var place = SKRect.Create(number % Columns * (Width + Gap), number / Columns * (Height + Gap), Width, Height);
            surface.Canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            surface.Canvas.DrawRect(place.Left, place.Bottom - 30, font.MeasureText(caption) + 16, 30, shade);
            surface.Canvas.DrawText(caption, place.Left + 8, place.Bottom - 8, SKTextAlign.Left, font, ink);
        }
        using var png = surface.Snapshot().Encode();
        using var file = File.Create(path);
        png.SaveTo(file);
    }
}
