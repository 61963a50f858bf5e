/*
 * Reads an atlas index and its pages back into memory and offers each sprite as a Piece with its
 * pixel rectangle, size, pivot and border. The constructor does all the loading: pages first, then
 * the pieces that point into them. Pieces share the page images, which belong to the atlas, so
 * they can be drawn only until Dispose.
 */
using System.Text.Json;
using SkiaSharp;

namespace Vexa.Forge;

/// <summary>An atlas as it was baked, opened again to look at it.</summary>
public sealed class BakedAtlas : IDisposable
{
    /// <param name="Border">What keeps its size on each side when the piece is stretched.</param>
    public sealed record Piece(string Name, SKImage Page, SKRect Pixels, SKSize Size, SKPoint Pivot, SKRect? Border = null);

    private readonly SKImage[] pages;

    public BakedAtlas(string path)
    {
        Name = Path.GetFileNameWithoutExtension(path);
        // Set before the pieces are made, because the border below depends on it: in a frame set
        // the border means something else and is left null.
        IsFrameSet = File.Exists(Path.ChangeExtension(path, ".frames"));
        using var index = JsonDocument.Parse(File.ReadAllText(path));
        var root = index.RootElement;
        var density = root.GetProperty("density").GetSingle();
        pages = [.. root.GetProperty("pages").EnumerateArray().Select(page => Open(Path.Combine(Path.GetDirectoryName(path)!, page.GetString()!)))];
        Pieces = root.GetProperty("sprites").EnumerateArray().Select(sprite =>
        {
            float Of(string name) => sprite.GetProperty(name).GetSingle();
            var own = sprite.TryGetProperty("density", out var finer) ? finer.GetSingle() : density;
            // Undoes the divisions of the index: position times the atlas's density, size times
            // the sprite's own. With densities 2 and 4, x 2 and width 64 become pixel 4 and 256
            // pixels.
            var pixels = SKRect.Create(Of("x") * density, Of("y") * density, Of("width") * own, Of("height") * own);
            var pivot = sprite.TryGetProperty("pivot", out var point) ? new SKPoint(point[0].GetSingle(), point[1].GetSingle()) : new SKPoint(0.5f, 0.5f);
            // The index lists left, bottom, right, top, while SKRect takes left, top, right,
            // bottom; hence the order 0, 3, 2, 1.
            SKRect? border = !IsFrameSet && sprite.TryGetProperty("border", out var edge)
                ? new SKRect(edge[0].GetSingle(), edge[3].GetSingle(), edge[2].GetSingle(), edge[1].GetSingle())
                : null;
            return new Piece(sprite.GetProperty("name").GetString()!, pages[sprite.GetProperty("page").GetInt32()], pixels, new SKSize(Of("width"), Of("height")), pivot, border);
        }).ToDictionary(piece => piece.Name);
    }

    public string Name { get; }

    public IReadOnlyDictionary<string, Piece> Pieces { get; }

    /// <summary>Its sprites are the frames of clips, their borders the bodies in them.</summary>
    public bool IsFrameSet { get; }

    private static SKImage Open(string page)
    {
        using var packed = SKImage.FromEncodedData(page);
        // Decodes the pixels at once, so the packed image can be disposed on return.
        return packed.ToRasterImage(true);
    }

    public void Dispose()
    {
        foreach (var page in pages)
            page.Dispose();
    }
}
