/*
 * Checks that a ListView shows the right items at the right places while reusing a few cells.
 * AddList builds the scroll view, its content, a sample cell and the list, and sets a Fill that
 * logs indexes in the filled field. Tests call Show first, then move the list by code, wheel or
 * finger, and compare the log, the shown cells or their distance from the upper edge. Cells stand
 * 60 units apart in the upright list, 50 for the cell and 10 for the gap.
 */
using System.Numerics;
using Vexa.Engine.UI;

namespace Vexa.Engine.Tests.UI;

public sealed class ListTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly List<int> filled = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Few_cells_serve_any_number_of_items()
    {
        var list = AddList();
        var ids = new HashSet<int>();
        // Added to the logging Fill, not in place of it. HashSet.Add returns true for an unseen
        // id, so isNew has to be true exactly when a cell is filled for the first time.
        list.Fill += (_, cell, isNew) => Assert.Equal(isNew, ids.Add(cell.Id));

        list.Show(1000);
        // Cells begin at 0, 60, 120 and 180 in a window of 200, so four are in sight.
        Assert.Equal([0, 1, 2, 3], filled);

        filled.Clear();
        list.GoTo(500);
        Assert.Equal([500, 501, 502, 503], filled);
        Assert.Equal(Shown(500, 4), Places(list));

        // The wheel goes to what lies under the pointer, so the pointer is put over the list
        // first.
        stage.Feed(InputKind.PointerMove, 0, 0);
        for (var i = 0; i < 40; i++)
        {
            stage.Feed(InputKind.Wheel, 0, i < 30 ? -1 : 1);
            stage.Steps(3);
        }
        Assert.True(ids.Count <= 6, $"{ids.Count} cells");
        Assert.Null(list.ShownCell(0));

        filled.Clear();
        // Far beyond the end, so the list must stop with its last items in sight.
        list.GoTo(5000);
        Assert.Equal([996, 997, 998, 999], list.Shown.Select(static cell => cell.Index));
    }

    [Fact]
    public void A_refresh_fills_each_shown_index_once_and_keeps_its_cell()
    {
        var list = AddList();
        list.Show(50);
        list.GoTo(10);
        var cells = list.Shown.ToArray();
        filled.Clear();

        list.Refresh();
        Assert.Equal([10, 11, 12, 13], filled);
        Assert.Equal(cells, list.Shown);

        filled.Clear();
        // Two requests before a step merge into one filling, and the wish to go to the start
        // survives the second call, which does not ask for it.
        list.RefreshLater(fromStart: true);
        list.RefreshLater();
        Assert.Empty(filled);
        stage.Steps(3);
        Assert.Equal([0, 1, 2, 3], filled);

        list.Show(0);
        Assert.Empty(list.Shown);
        list.Show(2, fromStart: false);
        Assert.Equal(2, list.Shown.Count());
    }

    [Fact]
    public void A_list_that_grows_under_the_finger_does_not_jump()
    {
        var list = AddList();
        list.Show(10);
        list.GoTo(4);
        stage.Drag(Vector2.Zero, new Vector2(0, 30), steps: 3);
        var before = Top(list, list.ShownCell(5)!);

        // The list grows while the finger is still down. The next move is from 30 to 31, so the
        // cell may rise by that one unit and no more.
        list.Show(100, fromStart: false);
        stage.Feed(InputKind.PointerMove, 0, 31);
        stage.Steps(1);
        Assert.Equal(before - 1, Top(list, list.ShownCell(5)!));

        stage.Release(new Vector2(0, 31));
        stage.Steps(60);
        Assert.InRange(list.Shown.First().Index, 3, 6);
    }

    [Fact]
    public void Items_differ_in_sample_and_size()
    {
        var list = AddList();
        list.Samples.Add(new Panel("Title") { Size = new Vector2(300, 20) });
        list.SampleOf = index => index % 3 == 0 ? "Title" : "Cell";
        // Each place is the one before plus size and gap: 0 + 20 + 10 = 30, 30 + 70 + 10 = 110,
        // 110 + 80 = 190. The title at 190 still peeks into the 200 units, so it counts as shown.
        list.SizeOf = index => index % 3 == 0 ? 20 : 70;

        list.Show(30);

        Assert.Equal(
            ["Title(Clone) 0 20", "Cell(Clone) 30 70", "Cell(Clone) 110 70", "Title(Clone) 190 20"],
            list.Shown.Select(item => $"{item.Cell.Name} {Top(list, item.Cell):0} {((Panel)item.Cell).Height}"));
    }

    [Fact]
    public void Cells_can_stand_side_by_side()
    {
        var list = AddList();
        list.Across = 2;
        ((Panel)list.View.Content!.Children[0]).Size = new Vector2(140, 50);

        list.Show(101);
        // With 101 items in pairs, item 100 is alone in the last row. The list cannot scroll past
        // its end, so that row rests at the bottom, at 200 - 50 = 150, and not at the top.
        list.GoTo(100);

        var (index, last) = list.Shown.Last();
        Assert.Equal((100, 150f), (index, Top(list, last)));
        // Columns are 140 + 10 apart from the left edge at -150, so their centres lie at -80 and
        // 70.
        Assert.Equal(-80, ((Panel)last).ToLocalCentre(list.Node).X);
        Assert.Equal(70, ((Panel)list.ShownCell(99)!).ToLocalCentre(list.Node).X);
    }

    [Fact]
    public void A_carousel_rests_with_an_item_in_its_middle_and_says_which()
    {
        var list = AddList(isVertical: false);
        list.Snaps = true;
        List<int> centred = [];
        list.Centred.Add(centred.Add);
        list.Show(10);
        stage.Steps(60);
        // Cells are 110 apart, so item 1 has its centre at 160 and is nearest to the window's
        // middle at 150. The list moves by 10 to rest there and reports it once.
        Assert.Equal([1], centred);
        Assert.Equal(0, list.DistanceToCentre(1), 1f);

        // Moving on by 70 brings the middle to 230, which is 40 from item 2 at 270 but 70 from
        // item 1, so it settles on item 2.
        stage.Drag(Vector2.Zero, new Vector2(-70, 0), steps: 20);
        stage.Release(new Vector2(-70, 0));
        stage.Steps(100);
        Assert.Equal([1, 2], centred);
        Assert.Equal(0, list.DistanceToCentre(2), 1f);

        stage.Feed(InputKind.Wheel, 0, -1);
        stage.Steps(100);
        Assert.Equal([1, 2, 3], centred);

        list.SnapTo(5);
        stage.Steps(100);
        Assert.Equal((5, 5), (centred[^1], list.CentredIndex));
        Assert.Equal(0, ((Panel)list.ShownCell(5)!).ToLocalCentre(list.Node).X);
    }

    [Fact]
    public void A_cell_that_fails_does_not_stop_the_list()
    {
        var list = AddList();
        // Replaces the logging Fill. Index 1 throws during Show, and the list must report it once
        // and still be able to move on to other items.
        list.Fill = (index, _, _) => _ = index == 1 ? throw new InvalidOperationException("Broken cell") : index;

        list.Show(10);
        list.GoTo(5);

        Assert.Equal([5, 6, 7, 8], list.Shown.Select(static cell => cell.Index));
        Assert.Contains("Broken cell", Assert.Single(stage.TakeComplaints()));
    }

    private static IEnumerable<(int, float)> Shown(int first, int count) =>
        Enumerable.Range(0, count).Select(i => (first + i, i * 60f));

    private static IEnumerable<(int, float)> Places(ListView list) =>
        list.Shown.Select(item => (item.Index, Top(list, item.Cell)));

    /// <summary>How far a cell's upper edge lies below the list's.</summary>
    private static float Top(ListView list, Node cell) =>
        MathF.Round(((Panel)list.Node).Area.Max.Y - ((Panel)cell).BoundsIn(list.Node).Max.Y);

    /// <summary>A window of 300 x 200 with cells of 50 x 50 or 300 x 50 and gaps of 10.</summary>
    private ListView AddList(bool isVertical = true)
    {
        var panel = stage.Add("List", 0, 0, 300, 200);
        var view = panel.Add<ScrollView>();
        (view.Vertical, view.Horizontal) = (isVertical, !isVertical);
        // Pivot and anchors all at the upper left corner make the content grow down and to the
        // right from there.
        view.Content = new Panel("Content", panel) { Pivot = new Vector2(0, 1), AnchorMin = Vector2.UnitY, AnchorMax = Vector2.UnitY, Size = new Vector2(300, 200) };
        // The cell put into the content is the sample that the list copies, so a test may change
        // its size before the first Show.
        _ = new Panel("Cell", view.Content) { Size = isVertical ? new Vector2(300, 50) : new Vector2(100, 200) };
        var list = panel.Add<ListView>();
        list.Spacing = new Vector2(10);
        list.Fill = (index, _, _) => filled.Add(index);
        return list;
    }
}
