/*
 * Checks what windows do with their parts: canvas orders, passing on of hooks, lists that grow
 * over frames, layout, cell reuse and repainting. The constructor gives NormalB named children
 * that serve as patterns or widget nodes, and tests add further templates where they need them.
 * Part is the plain widget used throughout; Wallet and Painted form the pair for repainting, where
 * a changed module makes the window paint.
 */
using Vexa.Engine.UI;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>The parts of a window follow it.</summary>
public sealed class WidgetTests : UIFixture
{
    public WidgetTests()
    {
        Templates.Add<NormalA>();
        Templates.Add<NormalB>("""
            <Panel name="Row" active="false"/>
            <Panel name="Hidden" active="false"/>
            <Panel name="Near"/>
            """);
    }

    [Fact]
    public void Canvases_of_widgets_stay_within_their_window()
    {
        Templates.AddFile("Near", "<Panel><+Canvas order=\"7\"/><Panel name=\"Inner\"><+Canvas order=\"108\"/></Panel></Panel>");
        Templates.AddFile("Far", "<Panel><+Canvas order=\"57\"/></Panel>");
        Open<NormalA>();
        var window = Open<NormalB>();
        var near = window.CreateWidgetByResPath<Part>("Near.template", window.Node)!;
        var far = window.CreateWidgetByResPath<Part>("Far.template", near.Node)!;
        var inner = near.Node.Find("Inner")!.Get<Canvas>()!;
        // The window lies at 1050. Orders 7, 108 and 57 come out as 1057, 1058 and 1057, which
        // fits the base plus the remainder by 50, so a large order cannot reach the next window.
        Assert.Equal((1050, 1057, 1058, 1057), (window.SortingOrder, near.SortingOrder, inner.Order, far.SortingOrder));
        near.SortingOrder = 1060;
        // Inner was 1 above near and stays so when near is moved.
        Assert.Equal(1061, inner.Order);
        // Far hangs below another widget, yet its owner is the window.
        Assert.Same(window, far.OwnerWindow);
    }

    [Fact]
    public void Widgets_hear_what_happens_to_their_window_before_it_does()
    {
        var window = Open<NormalB>();
        var part = window.CreateWidget<Part>("Near")!;
        // Both widgets write into the window's list, which gives one common order. The hidden one
        // takes no part in showing and hiding and adds only the second "part destroy".
        part.Calls = window.Calls;
        window.CreateWidget<Part>("Hidden", visible: false)!.Calls = window.Calls;
        window.Calls.Clear();
        window.Show(false);
        window.Show();
        window.Close();
        // Widgets come first when the window hides or shows, but at the end the window's own entry
        // precedes theirs.
        Assert.Equal(["part hidden", "hidden", "part visible", "visible", "destroy", "part destroy", "part destroy"], window.Calls);
        Assert.True(part.IsDestroyed);
    }

    [Fact]
    public void Lists_grow_a_few_widgets_a_frame_and_shrink_at_the_end()
    {
        var window = Open<NormalB>();
        var row = window.FindChild("Row")!;
        var (list, heard) = (new List<Part>(), 0);
        window.AsyncAdjustIconNum("", list, 10, window.Node, 4, (_, _) => heard++, row);
        // Four are made within the call itself, then four and two in the next frames: 4, 8, 10,
        // and no more after that.
        var counts = new List<int> { heard };
        for (var i = 0; i < 3; i++)
        {
            Host.Step();
            counts.Add(heard);
        }
        Assert.Equal([4, 8, 10, 10], counts);
        // Row is inactive in the template, so the widgets made from it have to be switched on.
        Assert.All(list, static part => Assert.True(part.Visible && part.Node.Active));

        window.AdjustIconNum(list, 3, window.Node, row);
        Assert.Equal(3, list.Count);
        window.AsyncAdjustIconNum("", list, 100, window.Node, 1, null, row);
        // Closing must end the growth that was just begun; the list stays at 3 over the next
        // steps.
        window.Close();
        Host.Step(3);
        Assert.Equal(3, list.Count);
        Assert.Empty(Complaints());
    }

    [Fact]
    public void Widgets_added_to_a_row_stand_side_by_side()
    {
        Templates.AddFile("Card", "<Panel size=\"100 50\"/>");
        Templates.Add<TopA>("<Panel name=\"Row\" size=\"400 50\"><+Arrange kind=\"Row\" spacing=\"10 0\"/></Panel>");
        var window = Open<TopA>();
        var row = window.FindChild("Row")!;
        var places = new List<float>();
        for (var i = 0; i < 3; i++)
            places.Add(window.CreateWidgetByResPath<Part>("Card.template", row)!.transform.LocalPosition.X);
        // The row spans -200 to 200. The first card, 100 wide, has its middle at -150, and each
        // next one lies 100 plus 10 further. No step is needed before the places are right.
        Assert.Equal([-150, -40, 70], places);
    }

    [Fact]
    public void A_cell_that_scrolls_back_keeps_its_widget()
    {
        Templates.Add<TopA>("""
            <Panel name="List" size="300 200"><+ScrollView content="Content"/><+ListView/>
              <Panel name="Content" anchors="TopEdge" pivot="0.5 1" size="0 0"><Panel name="Cell" size="300 50"/></Panel></Panel>
            """);
        var window = Open<TopA>();
        var list = window.FindChildComponent<ListView>("List")!;
        var (made, filled) = (new HashSet<Part>(), 0);
        list.Fill = (_, cell, _) =>
        {
            // The set keeps distinct widgets only, so its count shows whether WidgetOn found the
            // one already on the cell.
            made.Add(window.WidgetOn<Part>(cell));
            filled++;
        };
        list.Show(100);
        for (var i = 0; i < 90; i += 3)
            list.GoTo(i);
        // The view is 200 high and a cell 50, so a handful of cells serves all 100 items, and the
        // number of widgets must stay as small.
        Assert.True(filled > 50 && made.Count <= 8, $"{filled} fillings made {made.Count} widgets.");
    }

    [Fact]
    public void A_row_has_a_cell_for_each_item_and_is_painted_once_for_all_changes_of_a_frame()
    {
        Templates.Add<Painted>("<Panel name=\"Row\"><Panel name=\"Cell\"/></Panel>");
        var (first, second) = (new Wallet(), new Wallet());
        // Must be set before Open, because the window reads the wallets while it is created.
        Painted.Wallets = [first, second];
        var window = Open<Painted>();
        // Without coins even the cell from the template is hidden.
        Assert.Equal((1, 0), (window.Paints, Shown()));
        (first.Coins, second.Coins) = (1, 2);
        // Two modules changed, but only one paint follows, and it shows 1 + 2 = 3 cells.
        Host.Step(3);
        Assert.Equal((2, 3), (window.Paints, Shown()));
        second.Coins = 0;
        Host.Step(3);
        Assert.Equal((3, 1), (window.Paints, Shown()));
        window.Close();
        // After closing, a change may no longer reach the window's paint.
        first.Coins = 5;
        Host.Step(3);
        Assert.Equal(3, window.Paints);

        int Shown() => window.FindChild("Row")!.Children.Count(static cell => cell.Active);
    }

    public sealed class Wallet : ModuleBase
    {
        private int coins;

        public int Coins
        {
            get => coins;
            // Marks the module as changed on every assignment, also when the value is the same.
            set
            {
                coins = value;
                SetDirty();
            }
        }
    }

    public sealed class Painted : SampleWindow
    {
        /// <summary>
        /// Static because Open creates the window itself and leaves no way to hand it anything
        /// beforehand.
        /// </summary>
        public static Wallet[] Wallets { get; set; } = [];

        public int Paints { get; private set; }

        protected override void OnCreate()
        {
            base.OnCreate();
            PaintWith(Paint, Wallets);
        }

        private void Paint()
        {
            Paints++;
            // The sum of all coins is the number of items, and so of the cells shown.
            ShowRow<Part, int>(FindChild("Row")!, Enumerable.Range(0, Wallets.Sum(static wallet => wallet.Coins)), static (_, _) => { });
        }
    }

    public sealed class Part : UIWindowWidget
    {
        /// <summary>
        /// Can be replaced, so that a test can let the widget write into its window's list.
        /// </summary>
        public List<string> Calls { get; set; } = [];

        protected override void OnVisible() => Calls.Add("part visible");
        protected override void OnHidden() => Calls.Add("part hidden");

        protected override void OnDestroy()
        {
            base.OnDestroy();
            Calls.Add("part destroy");
        }
    }
}
