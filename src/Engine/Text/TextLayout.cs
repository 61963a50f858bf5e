using System.Numerics;
using System.Runtime.InteropServices;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.Text;

/// <summary>A glyph at its place: the start of its baseline, counted from the lower left of the text's rectangle.</summary>
public readonly record struct PlacedGlyph(Vector2 Place, float Size, ushort Id, byte Face, byte Look, int Letter);

/// <summary>A text set into a rectangle: lines, directions, sizes and the place of every glyph.</summary>
public sealed class TextLayout
{
    /// <summary>From the top of a line to its baseline, so that capitals and Chinese characters stand in its middle.</summary>
    private const float Ascent = 0.985f;

    [ThreadStatic] private static LineBreaker? breaker;
    [ThreadStatic] private static List<int>? order;

    private readonly List<PlacedGlyph> glyphs = [];
    private ShapedText? shaped;

    public ReadOnlySpan<PlacedGlyph> Glyphs => CollectionsMarshal.AsSpan(glyphs);

    /// <summary>Width and height of the text itself.</summary>
    public Vector2 Extent { get; private set; }

    /// <summary>The size in use, after shrinking.</summary>
    public float Size { get; private set; }

    public int LineCount { get; private set; }

    /// <summary>The whole text stands in its rectangle, no word cut.</summary>
    public bool IsWhole { get; private set; } = true;

    /// <summary>Width and height that a text would like to have, broken where it reaches a width.</summary>
    public static Vector2 Measure(string text, in TextStyle style, float width = float.PositiveInfinity)
    {
        if (text.Length == 0)
            return default;
        var lines = breaker ??= new LineBreaker();
        lines.Break(ShapedText.Of(text, style.Markup), style.Size, 1, style.Wraps ? width : float.PositiveInfinity);
        return lines.Extent;
    }

    /// <summary>The colour that a tag gives to a glyph, or none.</summary>
    public Colour? ColourOf(in PlacedGlyph glyph) => shaped!.Looks[glyph.Look].Colour;

    /// <summary>Sets a text anew into a rectangle of that size.</summary>
    public void Set(string text, in TextStyle style, Vector2 box)
    {
        glyphs.Clear();
        Extent = default;
        LineCount = 0;
        IsWhole = true;
        Size = style.Size;
        if (text.Length == 0)
            return;
        shaped = ShapedText.Of(text, style.Markup);
        var lines = breaker ??= new LineBreaker();
        var scale = Fit(lines, shaped, style, box);
        IsWhole = Fits(lines, box);
        if (style is { Wraps: true, Align: TextAlign.Centre })
            lines.Balance();
        Size = style.Size * scale;
        Extent = lines.Extent;
        LineCount = lines.Lines.Count;
        var top = style.Place switch
        {
            TextPlace.Top => box.Y,
            TextPlace.Middle => (box.Y + Extent.Y) / 2,
            _ => Extent.Y,
        };
        foreach (var line in lines.Lines)
        {
            Place(line, new Vector2(StartOf(line, style, box.X), top - line.Size * Ascent), style.Size, scale);
            top -= line.Size * LineBreaker.LineHeight;
        }
    }

    /// <summary>Breaks the text at the largest allowed size at which it fits, in steps of half a unit.</summary>
    private static float Fit(LineBreaker lines, ShapedText text, in TextStyle style, Vector2 box)
    {
        var room = style.Wraps ? box.X : float.PositiveInfinity;
        lines.Break(text, style.Size, 1, room);
        if (style.LeastSize <= 0 || style.LeastSize >= style.Size || Fits(lines, box))
            return 1;
        var (low, high) = (0, (int)MathF.Ceiling((style.Size - style.LeastSize) * 2));
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            lines.Break(text, style.Size, 1 - middle / (2 * style.Size), room);
            if (Fits(lines, box))
                high = middle;
            else
                low = middle;
        }
        var scale = Math.Max(style.LeastSize / style.Size, 1 - high / (2 * style.Size));
        lines.Break(text, style.Size, scale, room);
        return scale;
    }

    /// <summary>A single line may stand out above and below: rectangles are often drawn as low as the letters.</summary>
    private static bool Fits(LineBreaker lines, Vector2 box) =>
        !lines.HasCutWord && lines.Extent.X <= box.X + 0.1f && (lines.Lines.Count == 1 || lines.Extent.Y <= box.Y + 0.1f);

    /// <summary>Arabic, too, stays beside what it names; its lines begin together at the right.</summary>
    private float StartOf(in TextLine line, in TextStyle style, float width) => style.Align switch
    {
        TextAlign.Centre => (width - line.Width) / 2,
        TextAlign.Right => width - line.Width,
        _ => shaped!.Paragraphs[line.Paragraph].IsRightToLeft ? Extent.X - line.Width : 0,
    };

    private void Place(in TextLine line, Vector2 pen, float size, float scale)
    {
        var text = shaped!;
        foreach (var index in InVisualOrder(line))
        {
            var run = text.Runs[index];
            var height = LineBreaker.SizeOf(text, run.Look, size, scale);
            for (var i = run.FirstGlyph; i < run.GlyphEnd; i++)
            {
                var glyph = text.Glyphs[i];
                if (glyph.Letter < line.Start || glyph.Letter >= line.End)
                    continue;
                var letter = text.Letters[glyph.Letter];
                if (!letter.IsBlank)
                    glyphs.Add(new PlacedGlyph(pen + new Vector2(glyph.X, glyph.Y) * height, height, glyph.Id, run.Face, letter.Look, glyph.Letter));
                pen.X += glyph.Advance * height;
            }
        }
    }

    /// <summary>The runs of a line from left to right: stretches of higher levels are turned round first.</summary>
    private List<int> InVisualOrder(in TextLine line)
    {
        var runs = order ??= [];
        runs.Clear();
        var paragraph = shaped!.Paragraphs[line.Paragraph];
        var highest = 0;
        for (var i = paragraph.FirstRun; i < paragraph.RunEnd; i++)
        {
            if (shaped.Runs[i].End <= line.Start || shaped.Runs[i].Start >= line.End)
                continue;
            runs.Add(i);
            highest = Math.Max(highest, shaped.Runs[i].Level);
        }
        for (var level = highest; level > 0; level--)
        {
            for (var i = 0; i < runs.Count; i++)
            {
                var start = i;
                while (i < runs.Count && shaped.Runs[runs[i]].Level >= level)
                    i++;
                runs.Reverse(start, i - start);
            }
        }
        return runs;
    }
}
