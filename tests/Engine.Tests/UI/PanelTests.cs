/*
 * Checks how a Panel's anchors, pivot, position and size become a rectangle, and how that holds
 * when the parent, its size or the panel's offsets change. The panel under test is built by Make
 * from template text as a child of the above field, whose 400 x 200 units reach from -200 to 200
 * and from -100 to 100. AssertArea then compares its edges in those axes. xUnit makes a new
 * instance for each case, so changes to above do not carry over.
 */
using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Engine.Tests.UI;

public sealed class PanelTests
{
    private readonly Panel above = new("Above") { Size = new Vector2(400, 200) };

    /// <summary>
    /// In the second row the anchor is the corner at -200, 100 and the position moves it to -190,
    /// 80. With pivot 0 1 that is the panel's own upper left corner, so it covers -190 to -90 and
    /// 30 to 80. Where anchors stretch, the size is added to their span: 400 - 16 = 384.
    /// </summary>
    public static TheoryData<string, string, string, string, string> Placements => new()
    {
        // anchors, pivot, position, size, expected rectangle in the axes above (left bottom right top)
        { "Centre", "0.5 0.5", "0 0", "100 50", "-50 -25 50 25" },
        { "TopLeft", "0 1", "10 -20", "100 50", "-190 30 -90 80" },
        { "BottomRight", "1 0", "0 0", "40 40", "160 -100 200 -60" },
        { "Fill", "0.5 0.5", "0 0", "0 0", "-200 -100 200 100" },
        { "Fill", "0 0", "8 8", "-16 -16", "-192 -92 192 92" },
        { "BottomEdge", "0.5 0", "0 0", "0 30", "-200 -100 200 -70" },
        { "0.25 0.5 0.75 1", "0.5 0.5", "0 0", "0 0", "-100 0 100 100" },
    };

    [Theory, MemberData(nameof(Placements))]
    public void Anchors_place_a_panel(string anchors, string pivot, string position, string size, string expected)
    {
        var panel = Make(anchors, pivot, position, size);

        AssertArea(expected, panel);
    }

    [Fact]
    public void A_new_size_above_reaches_everything_below_when_it_is_read()
    {
        var middle = Make("Fill", "0.5 0.5", "0 0", "0 0");
        var plain = new Node("Plain", middle) { LocalPosition = new Vector3(5, 0, 0) };
        var corner = new Panel("Corner", middle) { AnchorMin = Vector2.One, AnchorMax = Vector2.One, Size = new Vector2(10) };
        // Read once before the change, so the answers below cannot be first calculations; they
        // have to notice what happened above.
        Assert.Equal(new Vector3(200, 100, 0), corner.Position);

        above.Size = new Vector2(1000, 500);
        // Moving the pivot to the lower left corner puts the middle panel's origin at -500, -250.
        // The plain node hangs on that origin and goes to -495, while the corner hangs on the
        // edges and stays at 500, 250.
        middle.Pivot = Vector2.Zero;

        Assert.Equal(new Vector2(1000, 500), middle.Size);
        Assert.Equal(new Vector3(500, 250, 0), corner.Position);
        Assert.Equal(new Vector3(-495, -250, 0), plain.Position);
    }

    [Fact]
    public void Offsets_size_and_place_say_the_same()
    {
        var panel = Make("Fill", "0.25 1", "0 0", "0 0");

        // The offsets are distances from the parent's corners: -200 + 10 = -190 and -100 + 20 =
        // -80 below, 200 - 30 = 170 and 100 - 40 = 60 above.
        panel.OffsetMin = new Vector2(10, 20);
        panel.OffsetMax = new Vector2(-30, -40);

        AssertArea("-190 -80 170 60", panel);
        Assert.Equal((new Vector2(10, 20), new Vector2(-30, -40)), (panel.OffsetMin, panel.OffsetMax));

        // Puts the pivot at the parent's centre without touching the size. A quarter of 360 then
        // lies to the left, -90, and the whole height of 140 below.
        panel.LocalPosition = Vector3.Zero;
        Assert.Equal(new Vector2(360, 140), panel.Size);
        AssertArea("-90 -140 270 0", panel);
    }

    [Theory]
    [InlineData(0, 0, "-190 -80 -90 -30")]
    [InlineData(0, 1, "-190 30 -90 80")]
    [InlineData(1, 0, "90 -80 190 -30")]
    [InlineData(1, 1, "90 30 190 80")]
    public void Docking_keeps_the_present_size(float x, float y, string expected)
    {
        // The stretched panel measures 400 - 300 by 200 - 150, which is 100 x 50. Docking must
        // keep that, though its anchors no longer stretch.
        var panel = Make("Fill", "0.3 0.8", "0 0", "-300 -150");

        // 0 means the left or lower edge, 1 the right or upper one, and the second vector is the
        // gap to it, taken inwards: -200 + 10 = -190, or 200 - 10 = 190.
        panel.Dock(new Vector2(x, y), new Vector2(10, 20));

        AssertArea(expected, panel);
    }

    [Fact]
    public void A_new_parent_keeps_the_place_but_not_a_stretched_size()
    {
        var panel = Make("Fill", "0.5 0.5", "0 0", "0 0");
        var other = new Panel("Other") { Size = new Vector2(50, 50), AnchoredPosition = new Vector2(1000, 0) };

        panel.SetParent(other);

        // The place in the world stays, so seen from the new parent at x = 1000 it becomes -1000.
        // The size follows the anchors and shrinks to the new parent's 50 x 50.
        Assert.Equal(Vector3.Zero, panel.Position);
        Assert.Equal(new Vector2(50, 50), panel.Size);
        Assert.Equal(new Vector2(-1000, 0), panel.AnchoredPosition);
    }

    [Fact]
    public void A_copy_is_laid_out_anew()
    {
        var panel = Make("Fill", "0.5 0.5", "0 0", "-20 -20");
        Assert.Equal(new Vector2(380, 180), panel.Size);
        var wide = new Panel("Wide") { Size = new Vector2(800, 200) };

        // The copy keeps the difference of -20 and not the 380 measured before: 800 - 20 = 780.
        var copy = (Panel)panel.Copy(wide);

        Assert.Equal(new Vector2(780, 180), copy.Size);
    }

    private Panel Make(string anchors, string pivot, string position, string size)
    {
        // Going through the template reader lets a row give its anchors as a name or as four
        // numbers. The asset finder answers null, as these panels use no assets.
        var template = new TemplateReader(new AssetFinder(static _ => null)).Read("Test", $"""
            <Panel size="{size}" position="{position}" pivot="{pivot}" anchors="{anchors}" />
            """);
        return (Panel)template.Make(above);
    }

    private static void AssertArea(string expected, Panel panel)
    {
        // Area is measured from the panel's own pivot, so its local position is added to reach the
        // parent's axes. This holds for panels that are neither turned nor scaled.
        var place = panel.LocalPosition.AsVector2();
        var area = new Rect(panel.Area.Min + place, panel.Area.Max + place);
        Assert.Equal(expected, FormattableString.Invariant(
            $"{area.Min.X:0.##} {area.Min.Y:0.##} {area.Max.X:0.##} {area.Max.Y:0.##}"));
    }
}
