/*
 * Gathers the pieces of the ".atlas" files below a folder and draws them in rows into one PNG,
 * once on each ground colour. Write lets Lay run first without a canvas, only to learn the height,
 * then once a ground with one. Both kinds of pass must therefore reach the same positions, so
 * whatever moves a piece has to happen with or without a canvas. Lay hands pieces that have a
 * border on to Stretched for a widened copy.
 */
using SkiaSharp;

namespace Vexa.Forge;

/// <summary>One picture with every baked sprite beside its neighbours, on the ground's colour and on a panel; each also in miniature, what can be stretched also stretched.</summary>
public static class ContactSheet
{
    private const int Width = 2400, Gap = 14, Caption = 16, Stretch = 60, Tallest = 150, Miniature = 32;
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    private static readonly SKColor[] Grounds = [new(0xFF7FA88F), new(0xFF2A2547)];

    /// <param name="filter">Shows only what lies below paths that contain this.</param>
    public static void Write(string contentFolder, string picture, string filter = "")
    {
        // The filter is matched against the whole path, the content folder's own part included.
        // Within an atlas, heights are sorted in steps of 24 to keep rows even: 30 and 35 both
        // round to 1, 40 to 2.
        var pieces = Directory.EnumerateFiles(contentFolder, "*.atlas", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Where(path => path.Contains(filter, StringComparison.OrdinalIgnoreCase))
            .SelectMany(path => PiecesOf(contentFolder, path).OrderBy(piece => MathF.Round(piece.Size.Height / 24))).ToArray();
        var height = Lay(pieces, null, default, 0);
        using var surface = SKSurface.Create(new SKImageInfo(Width, height * Grounds.Length));
        for (var i = 0; i < Grounds.Length; i++)
            Lay(pieces, surface.Canvas, Grounds[i], i * height);
        using var png = surface.Snapshot().Encode();
        using var file = File.Create(picture);
        png.SaveTo(file);
    }

    /// <summary>A figure stands there whole, of a frame set one frame is enough.</summary>
    private static IEnumerable<BakedAtlas.Piece> PiecesOf(string contentFolder, string path)
    {
        // A path without that ending comes back unchanged, which is how a plain atlas is told from
        // a figure's.
        var figure = path.Replace("_Atlas.atlas", "_SkeletonData.figure", StringComparison.Ordinal);
        if (figure != path)
        {
            using var painter = new PuppetPainter(contentFolder, figure);
            return [painter.Portrait()];
        }
        var atlas = new BakedAtlas(path);
        return atlas.IsFrameSet ? [atlas.Pieces.Values.Last() with { Name = atlas.Name }] : atlas.Pieces.Values;
    }

    private static int Lay(BakedAtlas.Piece[] pieces, SKCanvas? canvas, SKColor ground, int top)
    {
        using var paint = new SKPaint { Color = ground };
        using var ink = new SKPaint { Color = new SKColor(255, 255, 255, 170), IsAntialias = true };
        using var font = new SKFont(SKTypeface.Default, 11);
        // The rectangle reaches far below its own block; the next ground paints over the excess,
        // so blocks must be drawn from top to bottom.
        canvas?.DrawRect(0, top, Width, 100000, paint);
        float x = Gap, y = top + Gap, row = 0;
        foreach (var piece in pieces)
        {
            // A piece 300 high is halved to fit 150; smaller ones keep their size.
            var shrink = Math.Min(1, Tallest / piece.Size.Height);
            var size = new SKSize(piece.Size.Width * shrink, piece.Size.Height * shrink);
            // Stretched draws borders at full size, so a shrunk piece gets no widened copy.
            // Otherwise 4 of the 60 are the space between, and the copy is 56 wider than the
            // piece.
            var stretched = piece.Border is null || shrink < 1 ? 0 : size.Width + Stretch;
            var tiny = Math.Min(1, Miniature / Math.Max(size.Width, size.Height));
            var cell = Math.Max(size.Width + stretched, Miniature + 4 + font.MeasureText(piece.Name));
            if (x + cell + Gap > Width)
                (x, y, row) = (Gap, y + row + Gap, 0);
            canvas?.DrawImage(piece.Page, piece.Pixels, SKRect.Create(x, y, size.Width, size.Height), Smooth);
            canvas?.DrawImage(piece.Page, piece.Pixels, SKRect.Create(x, y + size.Height + 4, size.Width * tiny, size.Height * tiny), Smooth);
            if (canvas is not null && stretched > 0 && piece.Border is { } border)
                Stretched(canvas, piece, border, SKRect.Create(x + size.Width + 4, y, stretched - 4, size.Height));
            canvas?.DrawText(piece.Name, x + Miniature + 4, y + size.Height + Caption, SKTextAlign.Left, font, ink);
            x += cell + Gap;
            // Leaves room below the piece for the miniature, beside which the caption stands.
            row = Math.Max(row, size.Height + 4 + Miniature);
        }
        return (int)(y - top + row + Gap);
    }

    private static void Stretched(SKCanvas canvas, BakedAtlas.Piece piece, SKRect border, SKRect place)
    {
        // Border widths are in units, the source in pixels: 100 pixels for 50 units give 2, so a
        // border of 8 cuts 16 pixels off the page. The target uses the 8 as it is; the ends keep
        // their width and only the middle grows.
        var density = piece.Pixels.Width / piece.Size.Width;
        float[] from = [piece.Pixels.Left, piece.Pixels.Left + border.Left * density, piece.Pixels.Right - border.Right * density, piece.Pixels.Right];
        float[] to = [place.Left, place.Left + border.Left, place.Right - border.Right, place.Right];
        for (var i = 0; i < 3; i++)
        {
            canvas.DrawImage(piece.Page, new SKRect(from[i], piece.Pixels.Top, from[i + 1], piece.Pixels.Bottom),
                new SKRect(to[i], place.Top, to[i + 1], place.Bottom), Smooth);
        }
    }
}
