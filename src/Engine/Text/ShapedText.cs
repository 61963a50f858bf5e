namespace Vexa.Engine.Text;

/// <summary>A letter form as the font gives it, measured in shares of the text size.</summary>
internal readonly record struct ShapedGlyph(ushort Id, float Advance, float X, float Y, int Letter);

/// <summary>Neighbouring letters of one font, size and direction; their glyphs stand from left to right.</summary>
internal readonly record struct ShapedRun(int Start, int End, int FirstGlyph, int GlyphEnd, byte Face, byte Level, byte Look);

/// <summary>A stretch between two forced breaks.</summary>
internal readonly record struct Paragraph(int Start, int End, int FirstRun, int RunEnd, bool IsRightToLeft);

/// <summary>What breaking lines needs of a character: its width is a share of the text size, 0 where it merges into the one before.</summary>
internal readonly record struct Letter(float Width, byte Look, bool IsBlank, bool MayStartLine);

/// <summary>A text after markup, direction, fonts and shaping, before it is given a size or lines; never changes.</summary>
internal sealed class ShapedText
{
    private const int Kept = 1024;

    private static readonly Lock Gate = new();
    private static readonly Shaper Shaper = new();
    private static Dictionary<(string Text, bool HasTags, string Language), ShapedText> recent = [];
    private static Dictionary<(string Text, bool HasTags, string Language), ShapedText> older = [];

    public required Paragraph[] Paragraphs { get; init; }
    public required ShapedRun[] Runs { get; init; }
    public required ShapedGlyph[] Glyphs { get; init; }
    public required Look[] Looks { get; init; }

    public required Letter[] Letters { get; init; }

    /// <summary>Shapes a text, or takes it from those that were asked for lately.</summary>
    public static ShapedText Of(string text, bool hasTags)
    {
        lock (Gate)
        {
            var key = (text, hasTags, Fonts.Language);
            if (recent.TryGetValue(key, out var known))
                return known;
            if (!older.TryGetValue(key, out known))
                known = Shaper.Shape(text, hasTags);
            if (recent.Count >= Kept)
            {
                (recent, older) = (older, recent);
                recent.Clear();
            }
            recent.Add(key, known);
            return known;
        }
    }
}
