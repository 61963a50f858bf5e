/*
 * Builds a smaller font file out of the tables of an existing one. Make looks up the glyph of each
 * wanted character, adds the forms that shaping picks for each language, has CompactOutlines empty
 * the other glyphs, writes a new character map and joins the tables again. Glyph numbers stay the
 * same throughout, which lets the remaining tables be copied as they are. Join also renews the
 * checksums, so it has to come last.
 */
using System.Buffers.Binary;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Vexa.Forge;

/// <summary>
/// A copy of a font that draws some characters only. Glyphs keep their numbers, so that everything else in the font stays true;
/// those that nobody needs are empty, and the font no longer claims to have their characters.
/// </summary>
internal static class FontSubset
{
    private const uint Outlines = 0x43464620, CharacterMap = 0x636D6170, Head = 0x68656164;

    /// <summary>For lines that run downwards, and signatures.</summary>
    private static readonly uint[] Dropped = [0x76686561, 0x766D7478, 0x564F5247, 0x44534947];

    /// <summary>None for fonts whose outlines come in another format.</summary>
    /// <param name="languages">Each may draw a character in a form of its own.</param>
    public static byte[]? Make(SKTypeface font, IReadOnlyCollection<int> characters, params string[] languages)
    {
        if (!font.GetTableTags().Contains(Outlines))
            return null;
        using var drawing = new SKFont(font);
        // Sorted, because MapOf builds runs from neighbours and the map must list them in rising
        // order.
        var map = new SortedDictionary<int, ushort>();
        foreach (var character in characters)
        {
            // Glyph 0 means that the font lacks the character, so the new map leaves it out.
            if (drawing.GetGlyph(character) is var glyph and not 0)
                map[character] = glyph;
        }
        var kept = new bool[font.GlyphCount];
        // Glyph 0 is what is drawn for characters the font does not have, so it stays whatever the
        // texts need.
        kept[0] = true;
        foreach (var glyph in map.Values.Concat(FormsOf(font, map.Keys, languages)))
            kept[glyph] = true;
        var tables = font.GetTableTags().Except(Dropped).Order().ToDictionary(static tag => tag, font.GetTableData);
        tables[Outlines] = CompactOutlines.Keep(tables[Outlines], kept);
        tables[CharacterMap] = MapOf(map);
        return Join(tables);
    }

    /// <summary>
    /// Shapes all characters as one text, once for each language, and returns the glyphs that come
    /// out. They can differ from those of the character map, which knows one form only; without
    /// them such a form would be drawn empty.
    /// </summary>
    private static IEnumerable<ushort> FormsOf(SKTypeface font, IEnumerable<int> characters, string[] languages)
    {
        using var blob = font.OpenStream(out var place).ToHarfBuzzBlob();
        using var face = new Face(blob, place);
        using var shaping = new Font(face);
        shaping.SetFunctionsOpenType();
        var text = string.Concat(characters.Select(char.ConvertFromUtf32));
        foreach (var language in languages)
        {
            using var buffer = new HarfBuzzSharp.Buffer();
            buffer.AddUtf16(text);
            buffer.GuessSegmentProperties();
            // Set after the guess, which goes by the first letters: the text is sorted, so those
            // may well be Latin, and the forms for Chinese would not be chosen.
            buffer.Script = Script.Han;
            buffer.Language = new Language(language);
            shaping.Shape(buffer);
            // After shaping, Codepoint holds the number of a glyph and no longer a character.
            foreach (var info in buffer.GlyphInfos)
                yield return (ushort)info.Codepoint;
        }
    }

    /// <summary>One subtable of runs in which characters and glyphs rise together.</summary>
    private static byte[] MapOf(SortedDictionary<int, ushort> map)
    {
        var runs = new List<(int First, int Last, int Glyph)>();
        foreach (var (character, glyph) in map)
        {
            // Characters 65, 66, 67 and 70 with glyphs 10, 11, 12 and 13 give two runs: 65 to 67
            // from glyph 10, and 70 alone with glyph 13.
            if (runs.Count > 0 && runs[^1] is var run && run.Last + 1 == character && run.Glyph + character - run.First == glyph)
                runs[^1] = run with { Last = character };
            else
                runs.Add((character, character, glyph));
        }
        var table = new BigEndian();
        table.Short(0, 1, 3, 10).Long(12);
        // The length counts this head of 16 bytes and 12 for each run, so two runs make 40.
        table.Short(12, 0).Long(16 + runs.Count * 12, 0, runs.Count);
        foreach (var (first, last, glyph) in runs)
            table.Long(first, last, glyph);
        return table.ToArray();
    }

    private static byte[] Join(Dictionary<uint, byte[]> tables)
    {
        // The directory wants the largest power of two that fits: ten tables give 3 steps, then 16
        // << 3 = 128, and 160 - 128 = 32 for the rest.
        var steps = (int)Math.Log2(tables.Count);
        var file = new BigEndian();
        file.Long(0x4F54544F).Short(tables.Count, 16 << steps, steps, tables.Count * 16 - (16 << steps));
        // The sum of the whole file stands in this table and must be zero while sums are taken. It
        // is filled in at the very end.
        BinaryPrimitives.WriteUInt32BigEndian(tables[Head].AsSpan(8), 0);
        var place = 12 + tables.Count * 16;
        foreach (var (tag, table) in tables.OrderBy(static table => table.Key))
        {
            file.Long((int)tag, (int)SumOf(table), place, table.Length);
            // Tables start at multiples of four, so one of 10 bytes takes 12, while the directory
            // states its true length. The loop below must write in the same order and with the
            // same padding, or these places are wrong.
            place += (table.Length + 3) / 4 * 4;
        }
        var head = 0;
        foreach (var (tag, table) in tables.OrderBy(static table => table.Key))
        {
            if (tag == Head)
                head = file.Length;
            file.Bytes(table).Bytes(new byte[-table.Length & 3]);
        }
        var font = file.ToArray();
        // Chosen so that the finished file, this number included, adds up to 0xB1B0AFBA.
        BinaryPrimitives.WriteUInt32BigEndian(font.AsSpan(head + 8), 0xB1B0AFBA - SumOf(font));
        return font;
    }

    /// <summary>
    /// Adds up words of four bytes and lets the sum wrap. A shorter rest is filled with zeros: 01
    /// 02 03 04 05 gives 0x01020304 + 0x05000000 = 0x06020304.
    /// </summary>
    private static uint SumOf(ReadOnlySpan<byte> table)
    {
        var sum = 0u;
        for (; table.Length >= 4; table = table[4..])
            sum += BinaryPrimitives.ReadUInt32BigEndian(table);
        Span<byte> rest = stackalloc byte[4];
        rest.Clear();
        table.CopyTo(rest);
        return sum + BinaryPrimitives.ReadUInt32BigEndian(rest);
    }
}
