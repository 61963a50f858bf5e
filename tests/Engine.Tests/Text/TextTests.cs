/*
 * Lays out text without a scene or a screen and checks the order, place, size and colour of its
 * glyphs. Nearly all tests go through Set, which makes a fresh layout, and then turn the glyphs
 * back into readable text: by sorting them on x, by gathering them into lines, or by looking up
 * their letters. The expected strings hold no blanks from the text, because blanks leave no
 * glyphs. Widths are easy to follow at size 20: a Chinese sign is 20 wide and a line is 25 high.
 */
using System.Numerics;
using Vexa.Engine.Text;

namespace Vexa.Engine.Tests.Text;

public class TextTests
{
    /// <summary>
    /// Size 20 without wrapping. LinesOf and many expected numbers depend on this size.
    /// </summary>
    private static readonly TextStyle Plain = new(20);

    /// <summary>Which letter each glyph shows.</summary>
    private static readonly Lazy<Dictionary<ushort, char>> Letters = new(static () =>
        Enumerable.Range('!', '~' - '!').Select(static letter => (char)letter)
            .ToDictionary(static letter => Set(letter.ToString(), Plain with { Markup = false }, default).Glyphs[0].Id));

    [Theory]
    [InlineData("Level 12", "Level12")]
    [InlineData("سعر جديد", "ديدجرعس")]
    [InlineData("سعر 1,250.5", "1,250.5رعس")]
    [InlineData("سعر +5%", "+5%رعس")]
    [InlineData("سعر 12:30 - 45", "45-12:30رعس")]
    [InlineData("سعر Vexa 2 جديد", "ديدجVexa2رعس")]
    [InlineData("Buy سعر 3 now", "Buy3رعسnow")]
    [InlineData("سعر (abc) x", "x)abc(رعس")]
    [InlineData("(سعر) abc", "abc)رعس(")]
    [InlineData("获得 سعر 金币", "获得رعس金币")]
    [InlineData("Меч, سعر!", "Меч,رعس!")]
    public void Reads_in_the_right_direction(string text, string fromLeftToRight)
    {
        // The box is wide enough for one line, so x alone gives the order.
        var layout = Set(text, Plain, new Vector2(1000, 100));

        // Letter is a place in the text, so this shows which sign stands where, not its shape: a
        // bracket in an Arabic run appears here as typed. The first letter with a direction
        // decides for the whole line: "Buy" starts at the left, an Arabic word at the right.
        // Numbers keep their digits in order but take their turn from the right, so 12:30 - 45 is
        // seen as 45-12:30.
        var seen = layout.Glyphs.ToArray().OrderBy(static glyph => glyph.Place.X).Select(glyph => text[glyph.Letter]);

        Assert.Equal(fromLeftToRight, string.Concat(seen));
    }

    [Theory]
    [InlineData("5 %", "5 W")]
    [InlineData("Oh !", "Oh W")]
    public void The_blank_before_a_sign_is_narrow(string sign, string word)
    {
        Assert.Equal(BlankIn(word) / 2, BlankIn(sign), 0.01f);

        // The width of a blank is what the text loses when it is taken out.
        static float BlankIn(string text) => TextLayout.Measure(text, Plain).X - TextLayout.Measure(text.Replace(" ", ""), Plain).X;
    }

    /// <summary>
    /// At width 60 three Chinese signs fit. A comma may not begin a line, so in the second row the
    /// third sign moves down with it. Blanks at a line's end don't count, a word is broken only if
    /// it is too wide for a line of its own, and an empty line still counts as one.
    /// </summary>
    [Theory]
    [InlineData("一二三四五", 60, "一二三|四五")]
    [InlineData("一二三，四五", 60, "一二|三，四|五")]
    [InlineData("一二（三）四", 60, "一二|（三）|四")]
    [InlineData("一二三/四", 62, "一二|三/四")]
    [InlineData("II WW — WW", 75, "II|WW—|WW")]
    [InlineData("一\r\n二\n\n三", 60, "一|二||三")]
    [InlineData("一二三   四", 60, "一二三|四")]
    [InlineData("一二 三四", 62, "一二|三四")]
    [InlineData("WW 5 s: W", 62, "WW|5s:W")]
    [InlineData("WW 5 % W", 62, "WW|5%W")]
    [InlineData("WWWWWWWW", 60, "WWW|WWW|WW")]
    [InlineData("II WWWW", 60, "II|WWW|W")]
    [InlineData("سعر 一二 سعر", 62, "سعر|一二|سعر")]
    public void Breaks_lines_where_a_reader_expects_it(string text, float width, string expected)
    {
        var layout = Set(text, Plain with { Wraps = true }, new Vector2(width, 100));

        Assert.Equal(expected, LinesOf(layout, text));
        Assert.InRange(layout.Extent.X, 0, width + 0.1f);
    }

    /// <summary>
    /// Width 80 holds four Chinese signs, so filling each line would give 4 and 1. Centred text
    /// gets 3 and 2 instead, with no more lines than needed; a break in the text itself stays where
    /// it is.
    /// </summary>
    [Theory]
    [InlineData("一二三四五", 80, "一二三|四五")]
    [InlineData("一二三四五六七八九", 80, "一二三|四五六|七八九")]
    [InlineData("WW WW WW I", 140, "WWWW|WWI")]
    [InlineData("一二三四\n五", 80, "一二三四|五")]
    [InlineData("WWWWWWWW", 60, "WWW|WWW|WW")]
    public void Shares_centred_text_among_its_lines(string text, float width, string expected) =>
        Assert.Equal(expected, LinesOf(Set(text, Plain with { Wraps = true, Align = TextAlign.Centre }, new Vector2(width, 100)), text));

    /// <summary>
    /// Colour and size are closed separately, so they may overlap, and closing an inner colour
    /// brings back the outer. Unknown tags and bad values are shown as text, a closing tag without
    /// an opening one is dropped, and a tag cut off at the end is hidden.
    /// </summary>
    [Theory]
    [InlineData("<color=#FF0000>a</color>b", "a#FF0000 b")]
    [InlineData("<color=\"#FF0000\">a</color>/b", "a#FF0000 / b")]
    [InlineData("<color=#FF0000>a<color=#00FF0080>b</color>c</color>d", "a#FF0000 b#00FF0080 c#FF0000 d")]
    [InlineData("<size=72>a</size>b", "a:72 b")]
    [InlineData("<size=\"30\">a<color=#FF0000>b</size>c</color>d", "a:30 b#FF0000:30 c#FF0000 d")]
    [InlineData("a<b</x>", "a < b < / x >")]
    [InlineData("<color=blurred>a", "< c o l o r = b l u r r e d > a")]
    [InlineData("</color>a", "a")]
    [InlineData("a<color=#FF00", "a")]
    [InlineData("a</si", "a")]
    public void Obeys_tags_and_hides_unfinished_ones(string text, string expected) =>
        Assert.Equal(expected, Describe(text, Plain));

    [Fact]
    public void Types_out_without_showing_halves()
    {
        const string text = "一<color=#FF0000>二</color>😀<size=30>三</size>";
        var whole = Set(text, Plain, default).Glyphs.ToArray().Select(static glyph => glyph.Id).ToArray();

        // Cuts at each char, also inside tags and between the two halves of the emoji's surrogate
        // pair. What is shown must always be the beginning of the whole, so no cut may add a glyph
        // that later changes or vanishes.
        for (var length = 0; length <= text.Length; length++)
        {
            var cut = Set(text[..length], Plain, default).Glyphs.ToArray().Select(static glyph => glyph.Id).ToArray();
            Assert.Equal(whole[..cut.Length], cut);
        }
    }

    [Fact]
    public void Shows_what_players_typed_as_it_stands() =>
        Assert.Equal("< s i z e = 9 > a", Describe("<size=9>a", Plain with { Markup = false }));

    [Fact]
    public void Joins_Arabic_letters_also_across_colours()
    {
        var alone = Set("س", Plain, default).Glyphs[0].Id;
        var joined = Set("سس", Plain, default).Glyphs.ToArray().Select(static glyph => glyph.Id).ToArray();
        var coloured = Set("س<color=#FF0000>س</color>", Plain, default).Glyphs.ToArray().Select(static glyph => glyph.Id);
        var sized = Set("س<size=30>س</size>", Plain, default).Glyphs.ToArray().Select(static glyph => glyph.Id);

        // An Arabic letter has other shapes beside a neighbour than alone. Glyph ids tell the
        // shapes apart, and a tag between two letters must not change them, so shaping has to look
        // across tags.
        Assert.DoesNotContain(alone, joined);
        Assert.Equal(joined, coloured);
        Assert.Equal(joined, sized);
    }

    /// <summary>
    /// Glyph 0 is what a font gives for a sign it lacks.
    /// </summary>
    [Theory]
    [InlineData("English: Start the battle! 0123456789")]
    [InlineData("Français: Équipement légendaire, à bientôt, cœur")]
    [InlineData("Español: ¡Mejora tu héroe! ¿Listo? ñ")]
    [InlineData("Deutsch: Ausrüstung schärfen, Größe, Übung")]
    [InlineData("Português: Missões diárias, coração, ação")]
    [InlineData("Indonesia: Kumpulkan hadiah harianmu")]
    [InlineData("Русский: Ежедневные задания, объём, ёлка")]
    [InlineData("العربية: ابدأ المعركة الآن، هل أنت مستعد؟")]
    [InlineData("简体中文：开始战斗！【魔卡】传说Ⅲ阶")]
    [InlineData("繁體中文：開始戰鬥！裝備強化")]
    [InlineData("★ ● → × ∞ ♥ ✓ • … — ￥ €")]
    public void Has_every_sign_of_every_language(string text) =>
        Assert.DoesNotContain(Set(text, Plain, default).Glyphs.ToArray(), static glyph => glyph.Id == 0);

    [Fact]
    public void Measures_blanks_breaks_and_tags_as_they_are_shown()
    {
        var word = TextLayout.Measure("Gold", Plain);

        Assert.Equal(25, word.Y);
        Assert.True(TextLayout.Measure("Gold ", Plain).X > word.X);
        // "\r\n" is one break, and the empty line after it counts: 2 * 25 = 50.
        Assert.Equal(word with { Y = 50 }, TextLayout.Measure("Gold\r\n", Plain));
        Assert.Equal(word, TextLayout.Measure("<color=#FF0000>Gold</color>", Plain));
        Assert.Equal(word * 2, TextLayout.Measure("<size=40>Gold</size>", Plain));
        // A box exactly as wide as measured must hold the word; rounding must not push it onto a
        // second line.
        Assert.Equal(1, Set("Gold", Plain with { Wraps = true }, word).LineCount);
        Assert.Equal(2, Set("Gold Gold", Plain with { Wraps = true }, word).LineCount);
        Assert.Equal(default, TextLayout.Measure("", Plain));
    }

    /// <summary>
    /// Four signs need 80, so width 60 gives 20 * 60 / 80 = 15; sizes in tags shrink along. Six
    /// wrapped signs take two lines, and 40 / 2 / 1.25 = 16. A least size of 18 stops the shrinking
    /// early and the text is not whole; 0 turns shrinking off. The single line in the first row
    /// stays at 20 although the box is only 18 high.
    /// </summary>
    [Theory]
    [InlineData("Gold", false, 10, 200, 18, 20, true)]
    [InlineData("<size=40>一二三四</size>", false, 10, 80, 100, 10, true)]
    [InlineData("一二三四", false, 10, 60, 100, 15, true)]
    [InlineData("一二三四", false, 18, 60, 100, 18, false)]
    [InlineData("一二三四五六", true, 10, 60, 40, 16, true)]
    [InlineData("一二三四五六", true, 0, 60, 40, 20, false)]
    [InlineData("一二三四", false, 0, 60, 100, 20, false)]
    public void Shrinks_until_it_fits(string text, bool wraps, float least, float width, float height, float expected, bool isWhole)
    {
        var layout = Set(text, Plain with { Wraps = wraps, LeastSize = least }, new Vector2(width, height));
        Assert.Equal((expected, isWhole), (layout.Size, layout.IsWhole));
    }

    /// <summary>
    /// The box is 100 by 100 with y upwards. Top and bottom differ by 100 - 25 = 75 and the middle
    /// lies halfway. The last text is 120 wide, so centred it begins at (100 - 120) / 2 = -10 and
    /// sticks out equally at both sides.
    /// </summary>
    [Theory]
    [InlineData("一", TextAlign.Left, TextPlace.Top, 0, 80.3f)]
    [InlineData("一", TextAlign.Centre, TextPlace.Middle, 40, 42.8f)]
    [InlineData("一", TextAlign.Right, TextPlace.Bottom, 80, 5.3f)]
    [InlineData("一二三四五六", TextAlign.Centre, TextPlace.Middle, -10, 42.8f)]
    public void Stands_where_it_is_aligned(string text, TextAlign align, TextPlace place, float x, float y)
    {
        var first = Set(text, new TextStyle(20, align, place), new Vector2(100, 100)).Glyphs[0].Place;

        Assert.Equal(new Vector2(x, y), new Vector2(MathF.Round(first.X, 1), MathF.Round(first.Y, 1)));
    }

    /// <summary>A price stays beside its coin, a description begins where its readers do.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Arabic_stays_beside_what_it_names_and_its_lines_begin_together(bool wraps)
    {
        var glyphs = Set("بيت بيت\nبيت", Plain with { Wraps = wraps }, new Vector2(300, 100)).Glyphs.ToArray();
        var lines = glyphs.GroupBy(static glyph => glyph.Place.Y).ToArray();

        // The block as a whole stands at the left, but within it both lines start at the same
        // right edge. They begin with the same letter, so the places of their rightmost glyphs can
        // be compared.
        Assert.Equal(0, glyphs.Min(static glyph => glyph.Place.X), 0.5f);
        Assert.Equal(lines[0].Max(static glyph => glyph.Place.X), lines[1].Max(static glyph => glyph.Place.X), 0.5f);
    }

    private static string LinesOf(TextLayout layout, string text)
    {
        var lines = Enumerable.Repeat("", layout.LineCount).ToArray();
        // Glyphs are taken in the order of the text, not as seen. The line number comes from the
        // height: in a box 100 high with lines of 25, a first baseline at 80.3 gives 0 and the
        // next at 55.3 gives 1. It holds only for size 20 and text that starts at the top. Letter
        // counts "\r\n" as one sign, hence the replaced line endings.
        foreach (var glyph in layout.Glyphs.ToArray().OrderBy(static glyph => glyph.Letter))
            lines[(int)((100 - glyph.Place.Y) / 25)] += text.ReplaceLineEndings("\n")[glyph.Letter];
        return string.Join('|', lines);
    }

    private static TextLayout Set(string text, TextStyle style, Vector2 box)
    {
        var layout = new TextLayout();
        // Callers that only look at glyphs pass an empty box, which does no harm as long as the
        // style neither wraps nor shrinks.
        layout.Set(text, style, box);
        return layout;
    }

    /// <summary>Every letter with the colour and size that tags gave it.</summary>
    private static string Describe(string text, TextStyle style)
    {
        // Letters knows only the signs from ! to }, so other glyphs make the lookup throw. A size
        // is added only where it differs from the style's, and a glyph without a tag's colour adds
        // nothing: "a:30 b#FF0000:30".
        var layout = Set(text, style, default);
        var seen = new List<string>();
        foreach (var glyph in layout.Glyphs)
            seen.Add($"{Letters.Value[glyph.Id]}{layout.ColourOf(glyph)}{(glyph.Size == style.Size ? "" : $":{glyph.Size}")}");
        return string.Join(' ', seen);
    }
}
