using Vexa.Engine.Drawing;

namespace Vexa.Engine.Text;

/// <summary>A texture that fills up with glyphs, row by row.</summary>
internal sealed class GlyphPage(int number)
{
    public const int Size = 1024;

    private readonly List<Row> rows = [];
    private int usedHeight;

    public Texture Texture { get; } = new($"Glyphs {number}", Size, Size);

    /// <summary>The last step whose picture showed a glyph of this page.</summary>
    public long LastUse { get; set; }

    /// <summary>The page is about to go: whoever uses it has to ask for its glyphs again.</summary>
    public bool IsRetired { get; set; }

    /// <summary>Finds room for a glyph, in a row that is hardly higher.</summary>
    public bool TryReserve(int width, int height, out int left, out int top)
    {
        foreach (var row in rows)
        {
            if (height > row.Height || height * 4 < row.Height * 3 || row.Used + width > Size)
                continue;
            (left, top) = (row.Used, row.Top);
            row.Used += width;
            return true;
        }
        (left, top) = (0, usedHeight);
        if (usedHeight + height > Size || width > Size)
            return false;
        var added = new Row { Top = usedHeight, Height = Math.Min((height + 3) & ~3, Size - usedHeight), Used = width };
        usedHeight += added.Height;
        rows.Add(added);
        return true;
    }

    private sealed class Row
    {
        public int Top;
        public int Height;
        public int Used;
    }
}
