/*
 * Turns a string into shaped paragraphs, runs, glyphs and letters, all measured in shares of the
 * text size. Markup first strips the tags; each paragraph then gets a direction level and a face
 * per letter, and stretches that agree in both and in size go to HarfBuzz as one run. At the end
 * the glyph advances are summed into letter widths for line breaking. The lists, arrays and buffer
 * are reused by each call, so calls must not overlap; the result gets arrays of its own.
 */
using System.Globalization;
using HarfBuzzSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Vexa.Engine.Text;

/// <summary>Splits a text into runs of one font, size and direction and has each shaped.</summary>
internal sealed class Shaper
{
    private readonly Markup markup = new();
    private readonly Buffer buffer = new();
    private readonly List<Paragraph> paragraphs = [];
    private readonly List<ShapedRun> runs = [];
    private readonly List<ShapedGlyph> glyphs = [];
    private byte[] levels = new byte[64];
    private byte[] faces = new byte[64];

    public ShapedText Shape(string text, bool hasTags)
    {
        markup.Read(text, hasTags);
        paragraphs.Clear();
        runs.Clear();
        glyphs.Clear();
        var letters = markup.Letters;
        // Both arrays grow together, so testing one is enough. They are indexed by place in the
        // whole text, not in the paragraph.
        if (levels.Length < letters.Length)
        {
            levels = new byte[letters.Length * 2];
            faces = new byte[letters.Length * 2];
        }
        // Running up to and including the length gives empty lines a paragraph too: "a\n" yields 0
        // to 1 and 2 to 2, and an empty text yields 0 to 0.
        for (var start = 0; start <= letters.Length;)
        {
            var length = letters[start..].IndexOf('\n');
            var end = length < 0 ? letters.Length : start + length;
            ShapeParagraph(letters, start, end);
            start = end + 1;
        }
        return Finish(letters);
    }

    private void ShapeParagraph(ReadOnlySpan<char> letters, int start, int end)
    {
        var firstRun = runs.Count;
        var isRightToLeft = Bidi.Resolve(letters[start..end], levels.AsSpan(start, end - start));
        ChooseFaces(letters[start..end], faces.AsSpan(start, end - start));
        var looks = markup.LookOf;
        for (var from = start; from < end;)
        {
            var to = from + 1;
            // A change of colour alone does not end a run. The run carries its first letter's
            // look, which is good only for the size; colours are looked up by letter.
            while (to < end && faces[to] == faces[from] && levels[to] == levels[from] && SizeAt(looks[to]) == SizeAt(looks[from]))
                to++;
            ShapeRun(letters[start..end], start, from, to, looks[from]);
            from = to;
        }
        paragraphs.Add(new Paragraph(start, end, firstRun, runs.Count, isRightToLeft));
    }

    private float SizeAt(byte look) => markup.Looks[look].Size;

    /// <summary>Blanks and marks stay with the letters before them; some signs look different among Chinese ones.</summary>
    private static void ChooseFaces(ReadOnlySpan<char> letters, Span<byte> faces)
    {
        var isChinese = letters.ContainsAnyInRange('\u3001', '\u9FFF');
        for (var i = 0; i < letters.Length; i++)
        {
            var letter = letters[i];
            // The second half of a surrogate pair takes the face chosen for the whole character at
            // its first half. A blank or mark that opens the paragraph has nothing before it and
            // is looked up itself.
            if (i > 0 && (char.IsLowSurrogate(letter) || letter is ' ' or '\u200D' or >= '\uFE00' and <= '\uFE0F' || IsMark(letter)))
                faces[i] = faces[i - 1];
            else if (isChinese && letter is '“' or '”' or '‘' or '’' or '…' or '—' or '·' or >= '\u2160' and <= '\u217F')
                faces[i] = Fonts.Chinese;
            else
                faces[i] = Fonts.FaceOf(i + 1 < letters.Length && char.IsSurrogatePair(letter, letters[i + 1])
                    ? char.ConvertToUtf32(letter, letters[i + 1]) : letter);
        }
    }

    private static bool IsMark(char letter) => letter >= '\u0300' && char.GetUnicodeCategory(letter)
        is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark;

    /// <summary>The buffer sees the whole paragraph, so that joined letters join across a change of size.</summary>
    private void ShapeRun(ReadOnlySpan<char> paragraph, int offset, int from, int to, byte look)
    {
        var face = Fonts.Face(faces[from]);
        buffer.Reset();
        // Clusters come back as places in the paragraph, which is why the offset is added to them
        // below.
        buffer.AddUtf16(paragraph, from - offset, to - from);
        buffer.Direction = (levels[from] & 1) != 0 ? Direction.RightToLeft : Direction.LeftToRight;
        buffer.Language = Fonts.ShapingLanguage;
        buffer.GuessSegmentProperties();
        face.Shaping.Shape(buffer);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        var first = glyphs.Count;
        float unit = face.UnitsPerEm;
        for (var i = 0; i < infos.Length; i++)
        {
            var advance = places[i].XAdvance / unit;
            // Marks that advance by nothing get no spacing, or they would push the next letter
            // away.
            if (advance > 0)
                advance += face.Look.Spacing;
            if (IsNarrow(paragraph, (int)infos[i].Cluster))
                advance /= 2;
            glyphs.Add(new ShapedGlyph((ushort)infos[i].Codepoint, advance,
                places[i].XOffset / unit, places[i].YOffset / unit, offset + (int)infos[i].Cluster));
        }
        runs.Add(new ShapedRun(from, to, first, glyphs.Count, faces[from], levels[from], look));
    }

    /// <summary>French and German have a narrow blank before some signs, and French and Russian within numbers.</summary>
    private static bool IsNarrow(ReadOnlySpan<char> letters, int at) =>
        letters[at] == '\u00A0' || letters[at] == ' ' && at + 1 < letters.Length && letters[at + 1] is '!' or '?' or ':' or ';' or '%' or '»';

    private ShapedText Finish(ReadOnlySpan<char> letters)
    {
        var looks = markup.LookOf;
        var known = new Letter[letters.Length];
        for (var i = 0; i < letters.Length; i++)
            known[i] = new Letter(0, looks[i], LineBreaks.IsBlank(letters[i]), LineBreaks.IsAllowed(letters, i));
        // Several glyphs of one cluster add up, while letters merged into an earlier one keep 0,
        // which stops the line breaker from cutting in front of them.
        foreach (var glyph in glyphs)
            known[glyph.Letter] = known[glyph.Letter] with { Width = known[glyph.Letter].Width + glyph.Advance };
        return new ShapedText
        {
            Paragraphs = [.. paragraphs],
            Runs = [.. runs],
            Glyphs = [.. glyphs],
            Looks = [.. markup.Looks],
            Letters = known,
        };
    }
}
