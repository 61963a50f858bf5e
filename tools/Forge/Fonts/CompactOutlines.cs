/*
 * Replaces the list of outlines in a compact outline table by one in which unwanted glyphs draw
 * nothing, and mends the places that shift through this. Keep finds the list by way of the names
 * and the top settings, the constructor joins the new table, and Write corrects the numbers in it.
 * Settings are always read from the old table and written to the smaller one, so places found
 * while reading are old places. Fonts in which a number cannot be mended where it stands are
 * refused with an InvalidDataException.
 */
using System.Buffers.Binary;

namespace Vexa.Forge;

/// <summary>
/// Empties glyphs in a font's table of compact outlines. What lies behind the list of outlines moves up, and everything that names
/// a place there is told so.
/// </summary>
internal sealed class CompactOutlines
{
    private const int EndOfGlyph = 14, NumberOfFourBytes = 29;
    /// <summary>
    /// Keys of two bytes begin with 12 and are held as 0x0C00 plus the second byte, as Numbers
    /// builds them.
    /// </summary>
    private const int Charset = 15, Encoding = 16, OutlineList = 17, Private = 18, Routines = 19, Fonts = 0x0C24, FontOfGlyph = 0x0C25;

    private readonly byte[] old;
    private readonly byte[] smaller;
    private readonly Index outlines;
    /// <summary>
    /// How far everything behind the outlines moves towards the front.
    /// </summary>
    private readonly int saved;

    private CompactOutlines(byte[] table, Index outlines, bool[] glyphs)
    {
        (old, this.outlines) = (table, outlines);
        // Bytes before the list keep their places; those behind it follow the new list directly.
        smaller = [.. table.AsSpan(0, outlines.Start), .. ListOf(outlines, glyphs), .. table.AsSpan(outlines.End)];
        saved = old.Length - smaller.Length;
    }

    /// <summary>
    /// Needs an entry in glyphs for each outline in the table, by glyph number.
    /// </summary>
    public static byte[] Keep(byte[] table, bool[] glyphs)
    {
        // The third byte of the table is the length of its header, behind which the list of names
        // starts. The list of top settings follows the names, and only its first entry is used.
        var names = new Index(table, table[2]);
        var top = new Index(table, names.End)[0];
        var outlines = new Index(table, Numbers(table, top)[OutlineList][^1].Value);
        return new CompactOutlines(table, outlines, glyphs).Write(top);
    }

    private byte[] Write((int Start, int End) top)
    {
        var facts = Numbers(old, top);
        Move(facts, Charset, Encoding, FontOfGlyph, Private, Fonts);
        // Some fonts are made of several inner fonts, each with private settings of its own whose
        // place must be mended as well. The list is read from the old table, so the old place in
        // facts is still the right one.
        if (facts.TryGetValue(Fonts, out var fonts))
        {
            var list = new Index(old, fonts[0].Value);
            for (var i = 0; i < list.Count; i++)
            {
                var font = Numbers(old, list[i]);
                Move(font, Private);
                CheckRoutines(font[Private]);
            }
        }
        return smaller;
    }

    /// <summary>
    /// Writes the count, the width of a place (four bytes), one place more than there are outlines,
    /// and then the outlines. Places count from 1: a kept outline of 20 bytes and an emptied one
    /// give 1, 21 and 22. An emptied glyph keeps its entry with a single end mark, so the glyphs
    /// behind it keep their numbers.
    /// </summary>
    private static byte[] ListOf(Index outlines, bool[] glyphs)
    {
        var (places, drawn) = (new BigEndian(), new BigEndian());
        places.Short(outlines.Count).Bytes([4]);
        for (var i = 0; i < outlines.Count; i++)
        {
            places.Long(drawn.Length + 1);
            drawn.Bytes(glyphs[i] ? outlines.Bytes(i) : [EndOfGlyph]);
        }
        return places.Long(drawn.Length + 1).Bytes(drawn.ToArray()).ToArray();
    }

    private void Move(Dictionary<int, List<Number>> facts, params ReadOnlySpan<int> keys)
    {
        foreach (var key in keys)
        {
            // The place is the last number before a key; private settings have their length in
            // front of it. With outlines ending at 9000 and 4000 bytes saved, 12000 becomes 8000,
            // while 600 stays, as do the small numbers that name a built-in charset or encoding.
            if (facts.TryGetValue(key, out var numbers) && numbers[^1].Value >= outlines.End)
                Set(numbers[^1], numbers[^1].Value - saved);
        }
    }

    /// <summary>A font names its routines by their distance from its other settings, which must not have changed.</summary>
    private void CheckRoutines(List<Number> settings)
    {
        var (length, start) = (settings[0].Value, settings[1].Value);
        // Compares two answers: do the settings lie before the outlines, and do the routines? If
        // both agree, the two move together or not at all, and the distance stays true.
        if (Numbers(old, (start, start + length)).TryGetValue(Routines, out var distance) && start < outlines.Start != start + distance[0].Value < outlines.Start)
            throw new InvalidDataException("This font's outlines lie between settings and their routines; it cannot be made smaller.");
    }

    private void Set(Number number, int value)
    {
        // Only a number written with four bytes can take any new value without changing its
        // length, which would shift everything behind it once more.
        if (old[number.Place] != NumberOfFourBytes)
            throw new InvalidDataException("This font has places of less than four bytes; it cannot be made smaller.");
        // The number itself may stand behind the outlines and have moved. The one byte skipped
        // below is the mark in front of its four bytes.
        var place = number.Place < outlines.Start ? number.Place : number.Place - saved;
        BinaryPrimitives.WriteInt32BigEndian(smaller.AsSpan(place + 1), value);
    }

    /// <summary>The settings in a part of the table: by their key, the numbers that stand before it.</summary>
    private static Dictionary<int, List<Number>> Numbers(byte[] table, (int Start, int End) part)
    {
        var result = new Dictionary<int, List<Number>>();
        var numbers = new List<Number>();
        for (var i = part.Start; i < part.End;)
        {
            var first = table[i];
            // The first byte tells the length and often part of the value: 139 is 0, 247 followed
            // by 0 is 108, and 251 followed by 0 is -108. Fractions are only stepped over, so
            // their value is given as 0.
            var (length, value) = first switch
            {
                28 => (3, BinaryPrimitives.ReadInt16BigEndian(table.AsSpan(i + 1))),
                NumberOfFourBytes => (5, BinaryPrimitives.ReadInt32BigEndian(table.AsSpan(i + 1))),
                30 => (LengthOfFraction(table, i), 0),
                >= 251 => (2, -(first - 251) * 256 - table[i + 1] - 108),
                >= 247 => (2, (first - 247) * 256 + table[i + 1] + 108),
                >= 32 => (1, first - 139),
                12 => (2, -1),
                _ => (1, -1),
            };
            if (first is >= 28)
            {
                numbers.Add(new Number(i, value));
            }
            else
            {
                // A key closes the numbers gathered so far; the next key starts with a list of its
                // own.
                result[first == 12 ? 0x0C00 | table[i + 1] : first] = numbers;
                numbers = [];
            }
            i += length;
        }
        return result;
    }

    /// <summary>
    /// Digits are packed two to a byte and end with a half byte of 15, which fills the lower half
    /// of the last byte. For 30, 0x14, 0x5F the length is 3.
    /// </summary>
    private static int LengthOfFraction(byte[] table, int start)
    {
        var length = 1;
        while ((table[start + length] & 15) != 15)
            length++;
        return length + 1;
    }

    /// <summary>A number and where it is written.</summary>
    private readonly record struct Number(int Place, int Value);

    /// <summary>A list of byte strings of any length.</summary>
    private readonly struct Index
    {
        private readonly byte[] table;
        private readonly int size;

        public Index(byte[] table, int start)
        {
            (this.table, Start) = (table, start);
            Count = BinaryPrimitives.ReadUInt16BigEndian(table.AsSpan(start));
            // An empty list is its count alone, with neither width nor places behind it.
            size = Count == 0 ? 0 : table[start + 2];
            End = Count == 0 ? start + 2 : PlaceOf(Count);
        }

        public int Start { get; }

        public int End { get; }

        public int Count { get; }

        public (int Start, int End) this[int entry] => (PlaceOf(entry), PlaceOf(entry + 1));

        public ReadOnlySpan<byte> Bytes(int entry) => table.AsSpan(PlaceOf(entry)..PlaceOf(entry + 1));

        /// <summary>
        /// Gives the start of an entry, or for Count the end of the last one. Places count from 1,
        /// from the byte before the contents: a list at 100 with two entries and places of one byte
        /// has its contents from 100 + 2 + 3 + 1 = 106.
        /// </summary>
        private int PlaceOf(int entry)
        {
            var place = 0;
            for (var i = 0; i < size; i++)
                place = place << 8 | table[Start + 3 + entry * size + i];
            return Start + 2 + (Count + 1) * size + place;
        }
    }
}
