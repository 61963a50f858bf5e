using System.Numerics;
using System.Text.Json;
using Vexa.Engine.Drawing;

namespace Vexa.Engine;

/// <summary>Reads an atlas from its index and the pages beside it. The index counts in authored units from the upper left.</summary>
internal static class AtlasFile
{
    /// <summary>An atlas with more pages is a collection, of which only some are seen.</summary>
    private const int MostAtOnce = 10;

    /// <summary>Pixels of a page that can be decoded in the moment when somebody sees it.</summary>
    private const int Quick = 512 * 1024;

    /// <summary>Less than a pixel of the largest texture.</summary>
    private const float Rounding = 0.0001f;

    public static Atlas Read(AssetFile file)
    {
        using var document = JsonDocument.Parse(file.Bytes);
        var index = document.RootElement;
        var density = index.GetProperty("density").GetSingle();
        Texture[] pages = [.. index.GetProperty("pages").EnumerateArray().Select(static page => page.GetString()!)
            .Select(name => new Texture(name, file.ReadBeside(name)) { IsReducible = true, ComesAhead = !file.LeavesPictures })];
        if (pages.Length <= MostAtOnce)
            Parallel.ForEach(pages.Where(static page => page.Width * page.Height > Quick), file.Prepare);
        return new Atlas(Path.GetFileNameWithoutExtension(file.Path), pages,
            index.GetProperty("sprites").EnumerateArray().Select(entry => ReadSprite(entry, pages, density)));
    }

    private static Sprite ReadSprite(JsonElement entry, Texture[] pages, float density)
    {
        var corner = new Vector2(Number(entry, "x"), Number(entry, "y")) * density;
        var own = entry.TryGetProperty("density", out var finer) ? finer.GetSingle() : density;
        var size = new Vector2(Number(entry, "width"), Number(entry, "height")) * own;
        var border = Numbers(entry, "border");
        var pivot = Numbers(entry, "pivot");
        var sprite = new Sprite(entry.GetProperty("name").GetString()!, pages[entry.GetProperty("page").GetInt32()], new Rect(corner, corner + size), own)
        {
            Border = border is null ? default : new Border(border[0], border[1], border[2], border[3]),
            Pivot = pivot is null ? new Vector2(0.5f) : new Vector2(pivot[0], pivot[1]),
        };
        if (entry.TryGetProperty("solid", out _))
            sprite.Texture.SolidRegion = sprite.Region.Bounds.Grow(Rounding);
        return sprite;
    }

    private static float Number(JsonElement entry, string name) => entry.GetProperty(name).GetSingle();

    private static float[]? Numbers(JsonElement entry, string name) =>
        entry.TryGetProperty(name, out var list) ? [.. list.EnumerateArray().Select(static number => number.GetSingle())] : null;
}
