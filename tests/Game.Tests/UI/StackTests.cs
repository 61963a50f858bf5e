/*
 * Checks the sorting orders that the manager gives to windows as they open, reopen and close. The
 * constructor registers a bare template for each sample window, and the tests then read orders or
 * the window list back from the manager. In the cases here normal and model windows share a stack
 * from 1000, top windows have one from 2000, and neighbours lie 50 apart.
 */
using Vexa.Engine.UI;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>The order in which windows lie over each other, whatever is opened and closed.</summary>
public sealed class StackTests : UIFixture
{
    public StackTests()
    {
        Templates.Add<NormalA>();
        Templates.Add<NormalB>("<Panel name=\"Inner\"><+Canvas order=\"3\"/></Panel>");
        Templates.Add<ModelC>();
        Templates.Add<TopA>();
        Templates.Add<TopB>();
        Templates.Add<LandscapeScreenPointView>();
    }

    /// <summary>
    /// A capital opens a window and a small letter closes it. In "A B C A" the three get 1000, 1050
    /// and 1100; opening A again moves it to the end, and B and C close the gap: B1000 C1050 A1100.
    /// Closing a window that is not open changes nothing and logs nothing.
    /// </summary>
    [Theory]
    [InlineData("A B C", "A1000 B1050 C1100")]
    [InlineData("A B C a", "B1000 C1050")]
    [InlineData("A B C b", "A1000 C1050")]
    [InlineData("A B C b A", "C1000 A1050")]
    [InlineData("A B C A", "B1000 C1050 A1100")]
    [InlineData("A A", "A1000")]
    [InlineData("T", "T2000")]
    [InlineData("T A U", "A1000 T2000 U2050")]
    [InlineData("A T U t B", "A1000 B1050 U2000")]
    [InlineData("a", "")]
    public void Orders(string steps, string expected)
    {
        foreach (var step in steps.Split(' '))
        {
            switch (step)
            {
                case "A": Open<NormalA>(); break;
                case "B": Open<NormalB>(); break;
                case "C": Open<ModelC>(); break;
                case "T": Open<TopA>(); break;
                case "U": Open<TopB>(); break;
                case "a": Manager.CloseWindow<NormalA>(); break;
                case "b": Manager.CloseWindow(nameof(NormalB)); break;
                case "t": Manager.CloseWindow<TopA>(); break;
            }
        }
        // Sorting by order makes the result read from bottom to top across both stacks. A new
        // letter needs an entry here and a case above.
        var letters = new Dictionary<string, char> { ["NormalA"] = 'A', ["NormalB"] = 'B', ["ModelC"] = 'C', ["TopA"] = 'T', ["TopB"] = 'U' };
        var orders = Manager.GetAllWindowList().OrderBy(static window => window.SortingOrder)
            .Select(window => $"{letters[window.name]}{window.SortingOrder}");
        Assert.Equal(expected, string.Join(' ', orders));
        Assert.Empty(Complaints());
    }

    [Fact]
    public void Canvases_inside_keep_their_place_in_their_window()
    {
        Open<NormalA>();
        var inner = Open<NormalB>().Node.Find("Inner")!.Get<Canvas>()!;
        Assert.Equal(1054, inner.Order);
        // Each round moves B down to 1000 and up to 1050 again. The inner canvas must stay 4 above
        // its window, so shifts may not pile up.
        for (var i = 0; i < 5; i++)
        {
            Open<NormalA>();
            Open<NormalB>();
        }
        Assert.Equal(1054, inner.Order);
        Manager.CloseWindow<NormalA>();
        Assert.Equal(1004, inner.Order);
    }

    [Fact]
    public void What_was_asked_for_last_lies_on_top_however_slowly_the_others_come()
    {
        // A's template now takes six steps instead of two, so B arrives first, yet A keeps the
        // lower place it was asked for in.
        Templates.Delay<NormalA>();
        Manager.ShowWindow<NormalA>();
        Manager.ShowWindow<NormalB>();
        Host.StepSeconds(1);
        Assert.Equal((1000, 1050), (Manager.GetWindow<NormalA>()!.SortingOrder, Manager.GetWindow<NormalB>()!.SortingOrder));
    }

    [Fact]
    public void A_screen_is_on_top_until_the_next_one_is_asked_for()
    {
        Open<NormalA>();
        Open<LandscapeScreenPointView>();
        Assert.True(Manager.IsOnTop<NormalA>());
        // Nothing is stepped here: the request alone takes NormalA off the top, before the new
        // window has loaded.
        Manager.ShowWindow<TopA>();
        Assert.False(Manager.IsOnTop<NormalA>());
    }

    [Fact]
    public void Going_back_to_one_screen_closes_the_others_but_for_the_fixed_ones()
    {
        var (kept, fixedView) = (Open<NormalA>(), Open<LandscapeScreenPointView>());
        Open<NormalB>();
        Open<TopA>();
        // Even a direct Close leaves this window in the list; of the calls here only
        // CloseAllWindows removes it.
        fixedView.Close();
        Manager.ComeBackWidow<NormalA>();
        Assert.Equal<UIWindow>([kept, fixedView], Manager.GetAllWindowList());
        Assert.Equal(1000, kept.SortingOrder);

        // NormalB is no longer open, so there is nothing to go back to and NormalA is closed as
        // well.
        Manager.ComeBackWidow<NormalB>();
        Assert.Equal<UIWindow>([fixedView], Manager.GetAllWindowList());
        Manager.CloseAllWindows();
        Assert.Empty(Manager.GetAllWindowList());
        Assert.True(fixedView.IsDestroyed);
    }
}
