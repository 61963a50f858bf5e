using System.Text.Json;
using SkiaSharp;

namespace Vexa.Forge;

/// <summary>An atlas as it was baked, opened again to look at it.</summary>
public sealed class BakedAtlas : IDisposable
{
    public sealed record Piece(string Name, SKImage Page, SKRect Pixels, SKSize Size, SKPoint Pivot);

    private readonly SKImage[] pages;

    public BakedAtlas(string path)
    {
        using var index = JsonDocument.Parse(File.ReadAllText(path));
        var root = index.RootElement;
        var density = root.GetProperty("density").GetSingle();
        pages = [.. root.GetProperty("pages").EnumerateArray().Select(page => Open(Path.Combine(Path.GetDirectoryName(path)!, page.GetString()!)))];
        Pieces = root.GetProperty("sprites").EnumerateArray().Select(sprite =>
        {
            float Of(string name) => sprite.GetProperty(name).GetSingle();
            var pixels = SKRect.Create(Of("x") * density, Of("y") * density, Of("width") * density, Of("height") * density);
            var pivot = sprite.TryGetProperty("pivot", out var point) ? new SKPoint(point[0].GetSingle(), point[1].GetSingle()) : new SKPoint(0.5f, 0.5f);
            return new Piece(sprite.GetProperty("name").GetString()!, pages[sprite.GetProperty("page").GetInt32()], pixels, new SKSize(Of("width"), Of("height")), pivot);
        }).ToDictionary(piece => piece.Name);
    }

    public IReadOnlyDictionary<string, Piece> Pieces { get; }

    private static SKImage Open(string page)
    {
        using var packed = SKImage.FromEncodedData(page);
        return packed.ToRasterImage(true);
    }

    public void Dispose()
    {
        foreach (var page in pages)
            page.Dispose();
    }
}
