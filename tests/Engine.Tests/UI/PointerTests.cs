/*
 * Checks which graphic a pointer hits, which node hears the events that follow, and when a click
 * is held back because the thing under it has just appeared. Pointers does the searching and
 * sending; buttons and PointerListener components do the hearing. Each test makes its own Stage,
 * lays panels over one another, and feeds taps, drags or a loss of focus. Find and FindAll take
 * screen points, where the canvas's middle is 720, 360, while the stage's own methods count from
 * that middle. Tests on timing let a number of steps pass between taps.
 */
using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Engine.Tests.UI;

public sealed class PointerTests
{
    /// <summary>
    /// Each row holds the rule, a change made to the two panels of 100 x 100 that lie at the same
    /// place, and the name of the one that must then be hit.
    /// </summary>
    public static TheoryData<string, Action<Panel, Panel>, string> Covers => new()
    {
        { "later siblings lie on top", static (_, _) => { }, "Upper" },
        { "invisible ones take hits", static (_, upper) => upper.Add<PanelGroup>().Alpha = 0, "Upper" },
        { "unless told not to", static (_, upper) => upper.Get<Image>()!.TakesHits = false, "Lower" },
        { "or their group is shut", static (_, upper) => upper.Add<PanelGroup>().TakesHits = false, "Lower" },
        { "or their canvas is", static (_, upper) => upper.Add<Canvas>().TakesHits = false, "Lower" },
        { "or they are hidden", static (_, upper) => upper.Active = false, "Lower" },
        { "or on the unseen layer", static (_, upper) => upper.Layer = Node.UnseenLayer, "Lower" },
        { "or destroyed", static (_, upper) => upper.Destroy(), "Lower" },
        { "or turned edgewise", static (_, upper) => upper.Scale = new Vector2(0, 1), "Lower" },
        { "texts let hits through", static (_, upper) => MakeText(upper), "Lower" },
        { "unless they answer to pointers", static (_, upper) => MakeText(upper).Node.Add<Button>(), "Upper" },
        { "a canvas order beats the tree", static (lower, _) => lower.Add<Canvas>().Order = 1, "Lower" },
        { "a sorting layer beats the order", static (lower, upper) =>
            {
                // The upper panel gets the higher order on purpose: the lower one must win by its
                // sorting layer alone.
                upper.Add<Canvas>().Order = 5;
                var canvas = lower.Add<Canvas>();
                (canvas.Order, canvas.SortingLayer) = (0, SortingLayer.UITop);
            }, "Lower" },
        { "a turned panel ends at its own edges", static (_, upper) => (upper.Turn, upper.Size) = (45, new Vector2(60, 60)), "Lower" },
        { "a clipped one at its window", static (_, upper) =>
            {
                upper.Size = new Vector2(10, 10);
                upper.Add<Mask>();
                // The child is far larger than the point is away, so what keeps it from being hit
                // is the 10 x 10 mask of its parent.
                var child = new Panel("Child", upper) { Size = new Vector2(200) };
                child.Add<Image>();
            }, "Lower" },
        { "which may be round", static (_, upper) => (upper.Size, upper.Add<Mask>().Rounding) = (new Vector2(80), 40), "Lower" },
    };

    private static Label MakeText(Panel panel)
    {
        // The image has to go first, or it would take the hit itself and the row would say nothing
        // about texts.
        panel.Get<Image>()!.Destroy();
        return panel.Add<Label>();
    }

    [Theory, MemberData(nameof(Covers))]
    public void The_topmost_graphic_is_hit(string rule, Action<Panel, Panel> change, string expected)
    {
        using var stage = new Stage();
        var lower = stage.Add("Lower", 0, 0, 100, 100);
        change(lower, stage.Add("Upper", 0, 0, 100, 100));

        // The point lies 35 units off both ways, inside the plain squares, which reach to 50. A 60
        // x 60 panel turned by 45 degrees has a box reaching to 42, but its edge is already
        // crossed there since 35 + 35 is more than 42. The round mask has a radius of 40 and the
        // point is about 49 away, though a square mask of that size would hold it.
        var hit = stage.Scene.System<Pointers>().Find(new Vector2(720 + 35, 360 + 35));

        Assert.True(expected == hit?.Node.Name, rule);
    }

    [Fact]
    public void A_picture_can_ask_for_solid_pixels()
    {
        using var stage = new Stage();
        var image = stage.Add("Half", 0, 0, 100, 100).Get<Image>()!;
        byte[] pixels = [0, 0, 0, 0, 255, 255, 255, 255];
        image.Sprite = new Sprite(new Texture("Half", 2, 1, pixels));
        image.LeastAlpha = 0.1f;
        var pointers = stage.Scene.System<Pointers>();

        // The picture spans 670 to 770 on the screen and its texture is two pixels wide, so 700
        // falls on the left pixel and 740 on the right one.
        Assert.Null(pointers.Find(new Vector2(700, 360)));
        Assert.Same(image, pointers.Find(new Vector2(740, 360)));
    }

    [Fact]
    public void A_click_can_be_given_to_one_of_all_that_lie_under_a_point()
    {
        using var stage = new Stage();
        var clicks = 0;
        stage.Add("Button", 0, 0, 100, 100).Add<Button>().Clicked.Add(() => clicks++);
        stage.Add("Icon", 0, 0, 50, 50, stage.Scene.Find("Button") as Panel);
        // Adding 10 rather than 1 makes the total tell who was clicked: 1 at the end means that
        // the cover heard nothing.
        stage.Add("Cover", 0, 0, 400, 400).Add<Button>().Clicked.Add(() => clicks += 10);
        var pointers = stage.Scene.System<Pointers>();

        var found = pointers.FindAll(new Vector2(720, 360));
        Assert.Equal(["Cover", "Icon", "Button"], found.Select(static graphic => graphic.Node.Name));
        // The icon does not handle clicks itself, so the event climbs to the button above it in
        // the tree, even though the cover lies over both on the screen.
        pointers.Send(PointerKind.Click, found[1].Node);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Each_event_goes_to_the_nearest_node_that_handles_it_and_to_no_other()
    {
        using var stage = new Stage();
        List<string> heard = [];
        var outer = stage.Add("Outer", 0, 0, 400, 400);
        var inner = stage.Add("Inner", 0, 0, 100, 100, outer);
        var leaf = stage.Add("Leaf", 0, 0, 50, 50, inner);
        Listen(outer, PointerKind.Click, PointerKind.BeginDrag, PointerKind.Drag, PointerKind.EndDrag, PointerKind.Wheel);
        // Both outer and inner hear clicks, which shows that an event stops at the first node that
        // handles it. The leaf, which is what the pointer really hits, hears nothing.
        Listen(inner, PointerKind.Down, PointerKind.Up, PointerKind.Click, PointerKind.Enter, PointerKind.Exit);

        stage.Tap(0, 0);
        Assert.Equal(["Inner Enter", "Inner Down", "Inner Up", "Inner Click"], heard);

        heard.Clear();
        stage.Feed(InputKind.Wheel, 0, 1);
        // The first of two moves ends at 75, outside the inner panel, which reaches to 50. Inner
        // gets its Exit, and its Up before Outer's BeginDrag, because the drag takes the press
        // away from it; so there is no Click.
        stage.Drag(Vector2.Zero, new Vector2(0, 150), steps: 2);
        stage.Release(new Vector2(0, 150));
        Assert.Equal(
            ["Outer Wheel", "Inner Down", "Inner Exit", "Inner Up", "Outer BeginDrag", "Outer Drag", "Outer Drag", "Outer EndDrag"],
            heard);

        heard.Clear();
        // Three units are too few to become a drag, so the press still ends in a click. The leaf
        // is destroyed in between, but Inner is the one that handles the press, so it hears the
        // rest.
        stage.Drag(Vector2.Zero, new Vector2(3, 3));
        leaf.Destroy();
        stage.Release(new Vector2(3, 3));
        Assert.Equal(["Inner Enter", "Inner Down", "Inner Up", "Inner Click"], heard);

        void Listen(Node node, params PointerKind[] kinds)
        {
            foreach (var kind in kinds)
                node.GetOrAdd<PointerListener>().Hear(kind).Add(_ => heard.Add($"{node.Name} {kind}"));
        }
    }

    [Fact]
    public void What_is_dragged_can_be_dropped_and_lost_focus_ends_it_without_a_click()
    {
        using var stage = new Stage();
        List<string> heard = [];
        var source = stage.Add("Source", -200, 0, 100, 100).Add<PointerListener>();
        var target = stage.Add("Target", 200, 0, 100, 100).Add<PointerListener>();
        // It does nothing with the news, but hearing Drag makes Source a node that can be dragged.
        source.Hear(PointerKind.Drag).Add(static _ => { });
        source.Hear(PointerKind.EndDrag).Add(_ => heard.Add("End"));
        source.Hear(PointerKind.Click).Add(_ => heard.Add("Click"));
        target.Hear(PointerKind.Drop).Add(news => heard.Add($"Drop {news.Dragged!.Name}"));

        stage.Drag(new Vector2(-200, 0), new Vector2(200, 0));
        stage.Release(new Vector2(200, 0));
        // The target hears Drop before the source hears EndDrag, and the release after a drag
        // brings no Click.
        Assert.Equal(["Drop Source", "End"], heard);

        heard.Clear();
        stage.Drag(new Vector2(-200, 0), new Vector2(-150, 0));
        // Losing the focus must close the drag with an EndDrag but no Drop or Click. The release
        // that comes later finds no pointer and adds nothing.
        stage.Scene.Input.Feed(new InputEvent(InputKind.FocusLost));
        stage.Steps(2);
        Assert.Empty(stage.Scene.Input.Pointers);
        stage.Release(new Vector2(-200, 0));
        Assert.Equal(["End"], heard);
    }

    [Fact]
    public void A_listener_may_destroy_what_was_hit()
    {
        using var stage = new Stage();
        var panel = stage.Add("Window", 0, 0, 400, 400);
        var button = stage.Add("Close", 0, 0, 100, 100, panel).Add<Button>();
        var clicks = 0;
        button.Clicked.Add(() => clicks++);
        // Destroys the button's own parent in the middle of the call. The listener behind it is
        // still called, which gives 2, while the PointerListener on the destroyed node must not
        // add its 10. The second tap finds nothing there.
        button.Clicked.Add(panel.Destroy);
        button.Clicked.Add(() => clicks++);
        button.Node.Add<PointerListener>().Hear(PointerKind.Click).Add(_ => clicks += 10);

        stage.Tap(0, 0);
        stage.Tap(0, 0);

        Assert.Equal(2, clicks);
    }

    /// <summary>The first click opens a window whose button then lies at the same place. So many clicks follow, so many seconds apart.</summary>
    [Theory]
    [InlineData("a series belongs to what it began on", 0.15, 8, 0)]
    [InlineData("however long it is", 0.6, 8, 0)]
    [InlineData("after a pause something else is meant", 0.9, 1, 1)]
    [InlineData("so it is at another place", 0.4, 1, 1, 50)]
    [InlineData("what does no harm may hear it, too", 0.4, 2, 2, 0, true)]
    [InlineData("but not the second half of a double click", 0.15, 1, 0, 0, true)]
    public void Clicks_at_one_place_spend_nothing_in_a_window_that_they_have_opened(string rule, double pause, int clicks, int expected, float aside = 0, bool isHarmless = false)
    {
        // A gap of 0.6 seconds is still held back eight clicks later, so the wait counts from the
        // last click and not from the opening. At 0.9 the series is over. The row with 50 still
        // taps the Buy button, which reaches to 100, but far enough from the first place to count
        // as a new intention.
        using var stage = new Stage();
        var heard = 0;
        var window = stage.Add("Window", 0, 0, 400, 400);
        window.Active = false;
        var button = stage.Add("Buy", 0, 0, 200, 200, window).Add<Button>();
        button.IsHarmless = isHarmless;
        button.Clicked.Add(() => heard++);
        // Added after the window, at the same place and size as Buy, and it hides itself when
        // clicked, so the following taps meet Buy.
        var way = stage.Add("Open", 0, 0, 200, 200);
        way.Add<Button>().Clicked.Add(() => (window.Active, way.Active) = (true, false));

        // Lets the Open button stand for a while first, so that the opening tap is not itself held
        // back as coming too soon.
        stage.Steps(50);
        stage.Tap(0, 0);
        for (var i = 0; i < clicks; i++)
        {
            // The cast drops any fraction, so the pause is never longer than the row says.
            stage.Steps((int)(pause / Clocks.StepSeconds));
            stage.Tap(aside, 0);
        }

        Assert.True(expected == heard, rule);
    }

    [Theory]
    [InlineData(0.2, 0)]
    [InlineData(0.6, 1)]
    public void What_comes_by_itself_takes_no_click_that_was_under_way(double after, int expected)
    {
        using var stage = new Stage();
        var heard = 0;
        var choice = stage.Add("Choice", 0, 0, 200, 200);
        choice.Active = false;
        choice.Add<Button>().Clicked.Add(() => heard++);

        stage.Steps(50);
        // This tap lies outside the choice, which reaches to 100, and does not cause it to appear.
        // A tap 0.2 seconds after it has appeared must still be ignored, as the finger was
        // probably on its way to something else; after 0.6 it counts.
        stage.Tap(300, 0);
        choice.Active = true;
        stage.Steps((int)(after / Clocks.StepSeconds));
        stage.Tap(0, 0);

        Assert.Equal(expected, heard);
    }

    [Fact]
    public void A_button_that_has_come_anew_may_mean_something_else()
    {
        using var stage = new Stage();
        var heard = 0;
        var offer = stage.Add("Offer", 0, 0, 200, 200);
        offer.Add<Button>().Clicked.Add(() => heard++);

        stage.Steps(50);
        stage.Tap(0, 0);
        // Hiding and showing makes the offer new again, although the same button was clicked
        // before.
        offer.Active = false;
        stage.Steps(10);
        offer.Active = true;
        stage.Steps(10);
        stage.Tap(0, 0);
        stage.Steps(20);
        // The tap before this one was refused, and this one, 20 steps later, is refused as well,
        // so the count stays at 1.
        stage.Tap(0, 0);
        Assert.Equal(1, heard);

        // After a longer pause the button takes clicks again, so the refusal does not last.
        stage.Steps(50);
        stage.Tap(0, 0);
        Assert.Equal(2, heard);
    }
}
