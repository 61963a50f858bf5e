/*
 * Draws an overview picture of baked figures, with one row for each clip that has tracks and ten
 * moments of it from left to right. It first opens a painter per figure and collects the rows,
 * because the height of the picture depends on their number. Then it draws row by row and saves a
 * PNG. The painters are shared by the rows of their figure and so are disposed only at the end.
 */
using SkiaSharp;

namespace Vexa.Forge;

/// <summary>One picture with every clip of every figure, frame by frame.</summary>
public static class ClipSheet
{
    private const int Frames = 10, Cell = 190, Row = 200, Margin = 110, Small = 120, Wide = 170;

    /// <param name="filter">Shows only what lies below paths that contain this.</param>
    public static void Write(string contentFolder, string picture, string filter = "")
    {
        var figures = Directory.EnumerateFiles(contentFolder, "*.figure", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Where(path => path.Contains(filter, StringComparison.OrdinalIgnoreCase)).ToArray();
        var rows = new List<(PuppetPainter Painter, float Scale, Engine.Clip Clip)>();
        foreach (var path in figures)
        {
            var painter = new PuppetPainter(contentFolder, path);
            var portrait = painter.Portrait();
            using var page = portrait.Page;
            // Only ever shrinks. A figure 240 high and 200 wide gets the smaller of 0.5 and 0.85,
            // so 0.5; one that fits already keeps its size.
            var scale = MathF.Min(1, MathF.Min(Small / painter.Height, Wide / portrait.Size.Width));
            rows.AddRange(painter.Figure.Clips.Where(clip => clip.Tracks.Length > 0).Select(clip => (painter, scale, clip)));
        }

        // At least one row high, since a surface can't have a height of zero when nothing matches
        // the filter.
        using var surface = SKSurface.Create(new SKImageInfo(Margin + Frames * Cell, Math.Max(1, rows.Count) * Row));
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var font = new SKFont(SKTypeface.Default, 13);
        var canvas = surface.Canvas;
        canvas.Clear(new SKColor(0xFF7FA88F));
        for (var row = 0; row < rows.Count; row++)
        {
            var (painter, scale, clip) = rows[row];
            canvas.DrawText(painter.Figure.Name, 8, row * Row + 90, SKTextAlign.Left, font, ink);
            canvas.DrawText($"{clip.Name} {clip.Length:0.##}{(clip.Loops ? " loop" : "")}", 8, row * Row + 108, SKTextAlign.Left, font, ink);
            for (var frame = 0; frame < Frames; frame++)
            {
                canvas.Save();
                // Puts the figure's origin in the middle of the cell, 24 pixels above the bottom
                // of the row. Scaling comes after, so it doesn't shift that point.
                canvas.Translate(Margin + (frame + 0.5f) * Cell, row * Row + Row - 24);
                canvas.Scale(scale);
                // A loop ends where it began, so its ten moments stop at nine tenths of the length
                // and the start isn't shown twice. Other clips divide by 9, so the last cell shows
                // the very end.
                painter.Draw(canvas, clip, clip.Length * frame / (clip.Loops ? Frames : Frames - 1));
                canvas.Restore();
            }
        }
        using (var file = File.Create(picture))
        using (var png = surface.Snapshot().Encode())
            png.SaveTo(file);
        // A painter stands in as many rows as its figure has clips to show; Distinct disposes it
        // once.
        foreach (var painter in rows.Select(row => row.Painter).Distinct())
            painter.Dispose();
    }
}
