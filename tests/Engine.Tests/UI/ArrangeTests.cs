/*
 * Checks where an Arrange component puts the children of a panel, and how it fits the panel to
 * them. Read turns template text into panels that live outside a scene; the test of resetting
 * makes an instance in one. Sizes are compared right after each change, with no step between, so
 * the arrangement has to be up to date whenever a size or bounds are asked for.
 */
using System.Numerics;
using Vexa.Engine.UI;

namespace Vexa.Engine.Tests.UI;

public sealed class ArrangeTests
{
    /// <summary>
    /// In the row with two stretching panels, 300 less 50 and two gaps of 10 leaves 230, or 115 for
    /// each. Three grid cells of 90 with gaps of 10 need 290 of 300, so the fourth starts a new row
    /// at 40 + 5. A hidden child takes no room, and a free one keeps its own place in the middle
    /// without pushing the others.
    /// </summary>
    public static TheoryData<string, string, string> Layouts => new()
    {
        // arrangement, children, expected rectangles from the upper left corner of a panel of 300 x 200: x y width height
        { "kind=\"Row\" spacing=\"10 0\"", "<Panel size=\"50 20\"/><Panel size=\"60 30\"/>", "0 0 50 20 | 60 0 60 30" },
        { "kind=\"Row\" alignment=\"Centre\"", "<Panel size=\"50 20\"/><Panel size=\"50 30\"/>", "100 90 50 20 | 150 85 50 30" },
        { "kind=\"Column\" spacing=\"0 5\" padding=\"10 20\"", "<Panel size=\"50 20\"/><Panel size=\"50 30\"/>", "10 20 50 20 | 10 45 50 30" },
        { "kind=\"Column\"", "<Panel size=\"50 20\" active=\"false\"/><Panel size=\"50 30\"/>", "0 0 50 30" },
        { "kind=\"Column\"", "<Panel size=\"50 20\" free=\"true\"/><Panel size=\"50 30\"/>", "125 90 50 20 | 0 0 50 30" },
        { "kind=\"Column\"", "<Panel anchors=\"TopEdge\" size=\"-20 20\"/><Panel anchors=\"Fill\" size=\"0 0\"/>", "0 0 280 20 | 0 20 300 180" },
        { "kind=\"Row\" spacing=\"10 0\"", "<Panel anchors=\"Fill\" size=\"0 0\"/><Panel size=\"50 20\"/><Panel anchors=\"MiddleRow\" size=\"0 20\"/>", "0 0 115 200 | 125 0 50 20 | 185 0 115 20" },
        { "kind=\"Grid\" cellSize=\"90 40\" spacing=\"10 5\"", "<Panel/><Panel/><Panel/><Panel/>", "0 0 90 40 | 100 0 90 40 | 200 0 90 40 | 0 45 90 40" },
        { "kind=\"Grid\" cellSize=\"90 40\" columns=\"2\"", "<Panel/><Panel/><Panel/>", "0 0 90 40 | 90 0 90 40 | 0 40 90 40" },
        { "kind=\"Grid\" cellSize=\"90 40\" rows=\"1\" alignment=\"BottomRight\"", "<Panel/><Panel/>", "120 160 90 40 | 210 160 90 40" },
        { "kind=\"Nothing\"", "<Panel size=\"50 20\"/>", "125 90 50 20" },
    };

    [Theory, MemberData(nameof(Layouts))]
    public void Panels_stand_in_their_places(string arrangement, string children, string expected)
    {
        // The pivot is off centre, and the expected places do not depend on it because they are
        // measured from the edges of Area.
        var panel = Read($"""<Panel size="300 200" pivot="0.2 0.7"><+Arrange {arrangement}/>{children}</Panel>""");

        var found = panel.Children.Where(static child => child.Active).Select(child =>
        {
            var bounds = ((Panel)child).BoundsIn(panel);
            // Y grows upwards, so the distance from the top is the panel's upper edge less the
            // child's. The invariant format keeps the decimal point the same under any culture.
            return FormattableString.Invariant(
                $"{bounds.Min.X - panel.Area.Min.X:0.#} {panel.Area.Max.Y - bounds.Max.Y:0.#} {bounds.Width:0.#} {bounds.Height:0.#}");
        });

        Assert.Equal(expected, string.Join(" | ", found));
    }

    /// <summary>
    /// One cell takes 90 by 40 and the padding adds 20 each way: 110 by 60. Four cells in three
    /// columns make 3 * 90 + 2 * 10 + 20 = 310 wide, and two rows make 2 * 40 + 20 = 100 high.
    /// </summary>
    [Theory]
    [InlineData("<Panel/>", 110, 60)]
    [InlineData("<Panel/><Panel/><Panel/><Panel/>", 310, 100)]
    public void A_grid_fits_its_panel_to_what_stands_in_it(string children, float width, float height) =>
        Assert.Equal(new Vector2(width, height), Read($"<Panel><+Arrange kind=\"Grid\" cellSize=\"90 40\" columns=\"3\" spacing=\"10 0\" padding=\"10 10 10 10\" fitWidth=\"true\" fitHeight=\"true\"/>{children}</Panel>").Size);

    [Fact]
    public void A_window_grows_with_what_is_deep_inside_it_even_while_hidden()
    {
        var window = Read("""
            <Panel size="300 10" active="false"><+Arrange kind="Column" fitHeight="true" padding="0 10" spacing="0 4"/>
              <Panel size="300 20"/>
              <Panel name="List" anchors="TopEdge" size="0 0"><+Arrange kind="Column" fitHeight="true"/><Panel name="Row" size="10 30"/></Panel>
            </Panel>
            """);
        var list = (Panel)window.Find("List")!;
        // Padding of 10 above and below, a panel of 20, a gap of 4 and the list of 30 make 74. The
        // window is inactive and is fitted all the same.
        Assert.Equal(new Vector2(300, 74), window.Size);

        // The copy makes the list 60 high, and the change climbs through the list to the window:
        // 74 + 30 = 104.
        var second = list.Children[0].Copy(list);
        Assert.Equal((60, 104), (list.Height, window.Height));

        second.Active = false;
        Assert.Equal((30, 74), (list.Height, window.Height));

        ((Panel)list.Children[0]).Height = 50;
        Assert.Equal((50, 94), (list.Height, window.Height));

        // With its own arrangement off, the list keeps the height it is given, and the window
        // still follows: 20 + 20 + 4 + 7 = 51.
        list.Get<Arrange>()!.On = false;
        list.Height = 7;
        Assert.Equal((7, 51), (list.Height, window.Height));

        second.Destroy();
        list.Destroy();
        // With one child left the gap goes too: 20 of padding and 20 of panel.
        Assert.Equal(40, window.Height);
    }

    [Fact]
    public void An_instance_that_goes_back_to_its_template_is_arranged_anew()
    {
        var template = new TemplateReader(new AssetFinder(static _ => null)).Read("Test", """
            <Panel size="300 0"><+Arrange kind="Column" fitHeight="true"/><Panel name="A" size="50 20"/><Panel name="B" size="50 30"/></Panel>
            """);
        using var scene = new Scene();
        var panel = (Panel)template.Make(scene);
        var (first, second) = ((Panel)panel.Find("A")!, (Panel)panel.Find("B")!);
        first.Size = new Vector2(70, 90);
        first.MoveToLast();
        _ = new Panel("Added", panel);
        // B with 30, A with 90 and the new panel with 100 make 220.
        Assert.Equal(220, panel.Height);

        panel.ResetToTemplate();

        // The reset brings back sizes and order and drops the added panel: 20 + 30 = 50. B's top
        // edge lies 20 below the panel's, so A stands first again.
        Assert.Equal((50, 20f, -20f), (panel.Height, first.Height, second.BoundsIn(panel).Max.Y - panel.Area.Max.Y));
    }

    /// <summary>
    /// Returns the template's own top node, not an instance made from it. The cast demands that the
    /// text begins with a panel.
    /// </summary>
    private static Panel Read(string text) => (Panel)new TemplateReader(new AssetFinder(static _ => null)).Read("Test", text).Top;
}
