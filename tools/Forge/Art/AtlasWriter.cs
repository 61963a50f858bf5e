/*
 * Places sprites on one or more pages, encodes the pages as pictures and writes a JSON index that
 * says where each sprite lies. Write runs the steps: Pack assigns page and position, WritePage
 * draws and encodes one page, and Index lists the sprites by name. Positions are whole pixels
 * until Index divides them by a density, so the index speaks in canvas units. BakedAtlas reads
 * this index back and must undo the same divisions.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;
using SkiaSharp;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Packs sprites into pages and writes the index beside them.</summary>
public static class AtlasWriter
{
    /// <summary>
    /// Pixels kept free on each side of a sprite, so two neighbours lie at least 8 apart.
    /// </summary>
    private const int Gutter = 4;
    private const int Largest = 4096;

    /// <summary>Holds four icons. Only pages that somebody sees take up memory, so those of a collection are small.</summary>
    private const int Small = 544;
    private const float Quality = 90;

    private sealed record Place(SpriteImage Sprite, int Page, int X, int Y);

    /// <summary>Writes index and pages; answers with their paths.</summary>
    /// <param name="isCollection">Its sprites are seen here and there, not all together.</param>
    public static IEnumerable<string> Write(string path, float density, IReadOnlyCollection<SpriteImage> sprites, bool isExact = false, bool isCollection = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var places = Pack(sprites, path, isCollection ? Small : Largest);
        // The first page takes the name of the index and later ones a number: "Icons", "Icons-1",
        // "Icons-2". The ending also decides the encoding, as WritePage looks at it.
        var pages = places.GroupBy(place => place.Page).OrderBy(page => page.Key)
            .Select(page => (Name: Path.GetFileNameWithoutExtension(path) + (page.Key == 0 ? "" : "-" + page.Key) + (isExact ? AssetEndings.Picture : AssetEndings.Painting), Places: page.ToArray())).ToArray();
        // Pages can be written side by side because each has its own file and its own pixel array.
        Parallel.ForEach(pages, page => WritePage(Path.Combine(Path.GetDirectoryName(path)!, page.Name), page.Places));
        File.WriteAllText(path, Index(density, pages.Select(page => page.Name), places));
        return [path, .. pages.Select(page => Path.Combine(Path.GetDirectoryName(path)!, page.Name))];
    }

    /// <summary>
    /// Fills rows from left to right and from top to bottom, and opens a new page when the next row
    /// would go past side. A sprite larger than side, but not than Largest, gets through by
    /// starting a page, which then grows beyond side.
    /// </summary>
    private static List<Place> Pack(IReadOnlyCollection<SpriteImage> sprites, string path, int side)
    {
        // Counted as long, because the sum over many sprites can exceed an int.
        var area = sprites.Sum(sprite => (long)(sprite.Width + 2 * Gutter) * (sprite.Height + 2 * Gutter));
        var widest = sprites.Max(sprite => sprite.Width) + 2 * Gutter;
        // Aims at a roughly square page with a tenth to spare. Four sprites of 128 by 128 take 136
        // by 136 each, 73984 in all; the root of 1.1 times that is 285, aligned to 288, so two fit
        // in a row. The inner Min keeps the lower bound from passing the upper one, where Clamp
        // would throw.
        var width = Math.Clamp(Aligned((int)Math.Sqrt(area * 1.1)), Math.Min(Aligned(widest), side), side);
        var places = new List<Place>();
        int page = 0, x = 0, y = 0, row = 0;
        // Tallest first, so the first sprite sets the height of its row and little room is lost
        // below the others. The name settles ties, which keeps the layout the same from run to
        // run.
        foreach (var sprite in sprites.OrderByDescending(sprite => sprite.Height).ThenBy(sprite => sprite.Name, StringComparer.Ordinal))
        {
            int w = Aligned(sprite.Width + 2 * Gutter), h = Aligned(sprite.Height + 2 * Gutter);
            if (w > Largest || h > Largest)
                throw new ContentException($"{path}: \"{sprite.Name}\" is larger than a page of {Largest} pixels; draw it smaller");
            // True only after a sprite wider than the page was placed. With a width of 544, one of
            // 800 leaves x at 800, and the next sprite must open a new page. Taken before the wrap
            // below, which resets x.
            var isFull = x > width;
            if (x + w > width)
                (x, y, row) = (0, y + row, 0);
            // The test for y above zero lets an oversized sprite stay on a page that is still
            // empty; without it an empty page would be left behind.
            if (isFull || (y > 0 && (y + h > side || w > width)))
                (page, x, y, row) = (page + 1, 0, 0, 0);
            places.Add(new Place(sprite, page, x + Gutter, y + Gutter));
            x += w;
            row = Math.Max(row, h);
        }
        return places;
    }

    /// <summary>Sprites start on multiples of four pixels, so that the first two mip levels keep them apart.</summary>
    private static int Aligned(int size) => (size + 3) / 4 * 4;

    /// <summary>Never a power of two: where a program draws in place of a graphics card, it compiles its shaders anew for each kind of size.</summary>
    private static int Side(int size) => Aligned(BitOperations.IsPow2(Aligned(size)) ? size + 4 : size);

    private static void WritePage(string path, Place[] places)
    {
        // The page is cropped to what was placed on it, so the last page of a set may be much
        // smaller than the others.
        var width = Side(places.Max(place => place.X + place.Sprite.Width + Gutter));
        var height = Side(places.Max(place => place.Y + place.Sprite.Height + Gutter));
        var pixels = new uint[width * height];
        foreach (var place in places)
            place.Sprite.CopyTo(pixels, width, place.X, place.Y, Gutter);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        // Skia reads the array through a bare address, so the collector must not move it until
        // encoding has ended; the handle is freed only after that.
        var handle = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        using var pixmap = new SKPixmap(info, handle.AddrOfPinnedObject());
        using (var file = File.Create(path))
        {
            if (path.EndsWith(AssetEndings.Picture, StringComparison.Ordinal))
                pixmap.Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 5));
            else
                pixmap.Encode(file, new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, Quality));
        }
        handle.Free();
    }

    private static string Index(float density, IEnumerable<string> pages, IEnumerable<Place> places)
    {
        using var text = new MemoryStream();
        using (var json = new Utf8JsonWriter(text))
        {
            json.WriteStartObject();
            json.WriteNumber("density", density);
            json.WriteStartArray("pages");
            foreach (var page in pages)
                json.WriteStringValue(page);
            json.WriteEndArray();
            json.WriteStartArray("sprites");
            // A sprite with further names gets one entry for each, all pointing to the same place,
            // so no pixels are stored twice.
            var names = places.SelectMany(place => place.Sprite.OtherNames.Prepend(place.Sprite.Name).Select(name => (Name: name, Place: place)));
            foreach (var (name, (sprite, page, x, y)) in names.OrderBy(entry => entry.Name, StringComparer.Ordinal))
            {
                json.WriteStartObject();
                json.WriteString("name", name);
                json.WriteNumber("page", page);
                // Position is divided by the atlas's density, but size by the sprite's own. At
                // atlas density 2 and own density 4, a sprite of 256 pixels at x 4 is written with
                // x 2 and width 64.
                json.WriteNumber("x", x / density);
                json.WriteNumber("y", y / density);
                json.WriteNumber("width", sprite.Width / (sprite.Density ?? density));
                json.WriteNumber("height", sprite.Height / (sprite.Density ?? density));
                if (sprite.Density is { } own)
                    json.WriteNumber("density", own);
                if (sprite.IsSolid)
                    json.WriteBoolean("solid", true);
                WriteList(json, "border", sprite.Border);
                WriteList(json, "pivot", sprite.Pivot);
                json.WriteEndObject();
            }
            json.WriteEndArray();
            json.WriteEndObject();
        }
        // Read only after the writer's block has closed, since disposing the writer flushes what
        // it still holds.
        return Encoding.UTF8.GetString(text.ToArray());
    }

    /// <summary>
    /// A missing list is left out and not written as empty, so a reader can tell by the name's
    /// absence to use its default.
    /// </summary>
    private static void WriteList(Utf8JsonWriter json, string name, float[]? numbers)
    {
        if (numbers is null)
            return;
        json.WriteStartArray(name);
        foreach (var number in numbers)
            json.WriteNumberValue(number);
        json.WriteEndArray();
    }
}
