using System.Numerics;

namespace Vexa.Engine.Text;

/// <summary>Letters that stand on one line, without the blanks at which it was broken.</summary>
internal readonly record struct TextLine(int Start, int End, int Paragraph, float Width, float Size);

/// <summary>Cuts a shaped text into lines.</summary>
internal sealed class LineBreaker
{
    /// <summary>The same for all scripts, so that a label is as high in every language.</summary>
    public const float LineHeight = 1.25f;

    /// <summary>So that a text fits into the width that was measured for it.</summary>
    private const float Slack = 0.01f;

    private ShapedText text = null!;
    private float size;
    private float scale;
    private float room;

    public List<TextLine> Lines { get; } = [];

    /// <summary>Width of the widest line and height of all.</summary>
    public Vector2 Extent { get; private set; }

    /// <summary>A word was wider than the room and had to be cut.</summary>
    public bool HasCutWord { get; private set; }

    /// <param name="text">What to cut.</param>
    /// <param name="size">Text size where no tag says otherwise.</param>
    /// <param name="scale">Shrinks that size and those in tags.</param>
    /// <param name="room">Width at which lines break.</param>
    public void Break(ShapedText text, float size, float scale, float room)
    {
        (this.text, this.size, this.scale, this.room) = (text, size, scale, room + Slack);
        Lines.Clear();
        Extent = default;
        HasCutWord = false;
        for (var i = 0; i < text.Paragraphs.Length; i++)
            BreakParagraph(i);
    }

    /// <summary>Narrows the lines as far as their number allows, so that the last one holds more than a lone word.</summary>
    public void Balance()
    {
        var count = Lines.Count;
        if (count < 2 || HasCutWord)
            return;
        var (narrow, wide) = (Extent.X / 2, Extent.X);
        while (wide - narrow > 1)
        {
            var middle = (narrow + wide) / 2;
            Break(text, size, scale, middle);
            if (Lines.Count > count || HasCutWord)
                narrow = middle;
            else
                wide = middle;
        }
        Break(text, size, scale, wide);
    }

    /// <summary>The size at which a letter of that look is shown.</summary>
    public static float SizeOf(ShapedText text, byte look, float size, float scale) =>
        (text.Looks[look].Size is > 0 and var own ? own : size) * scale;

    private void BreakParagraph(int index)
    {
        var (start, end) = (text.Paragraphs[index].Start, text.Paragraphs[index].End);
        var place = 0f;
        var chance = start;
        for (var i = start; i < end; i++)
        {
            var letter = text.Letters[i];
            var width = letter.Width * SizeOf(text, letter.Look, size, scale);
            if (letter.MayStartLine && i > start)
                chance = i;
            if (place + width > room && !letter.IsBlank && width > 0 && i > start)
            {
                HasCutWord |= chance == start;
                var next = chance == start ? i : chance;
                Add(index, start, next, isBroken: true);
                start = chance = next;
                place = 0;
                i = next - 1;
                continue;
            }
            place += width;
        }
        Add(index, start, end, isBroken: false);
    }

    private void Add(int paragraph, int start, int end, bool isBroken)
    {
        while (isBroken && end > start && text.Letters[end - 1].IsBlank)
            end--;
        var width = 0f;
        var tallest = start == end ? size * scale : 0;
        for (var i = start; i < end; i++)
        {
            var height = SizeOf(text, text.Letters[i].Look, size, scale);
            width += text.Letters[i].Width * height;
            tallest = Math.Max(tallest, height);
        }
        Lines.Add(new TextLine(start, end, paragraph, width, tallest));
        Extent = new Vector2(Math.Max(Extent.X, width), Extent.Y + tallest * LineHeight);
    }
}
