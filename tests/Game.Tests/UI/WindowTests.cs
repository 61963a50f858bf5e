/*
 * Drives windows through the UI manager on a host whose clock moves only when a test steps it. The
 * constructor registers markup for the sample windows; a test then opens one, steps frames or
 * seconds, and compares the hooks that the window wrote into `Calls`, the nodes left in the scene,
 * or the complaints that were logged. Tests that call `ShowWindow` directly look at the time
 * before the template has arrived, when a request can still be closed, hidden or doubled. The
 * later ones feed taps, to see which window gets them while others open or close.
 */
using System.Collections;
using GameConfig;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>How a window comes, goes, and stays out of the way of others.</summary>
public sealed class WindowTests : UIFixture
{
    /// <summary>
    /// NormalB and TopB are left out on purpose: the tests of failed openings need a window without
    /// a template, and the tap tests register their own markup for them.
    /// </summary>
    public WindowTests()
    {
        Templates.Add<NormalA>();
        Templates.Add<TopA>("<Panel name=\"Bar\"/>");
        Templates.Add<ClosesItself>();
        Templates.Add<Watches>();
    }

    [Fact]
    public void Hooks_run_in_their_order()
    {
        var window = Open<TopA>();
        Assert.Equal(["bind", "register", "create", "order 2000", "first", "visible"], window.Calls);
        window.Calls.Clear();

        window.Show();
        // Long enough for the opening to end, so that "opened" is written before anything is
        // hidden. The second `Show(false)` must add nothing: "hidden" stands only once in the
        // list. `Visible` turns false at once, while the node stays active until the closing
        // animation is over, 0.4 seconds later at most.
        Host.StepSeconds(0.7);
        window.Show(false);
        window.Show(false);
        Assert.False(window.Visible);
        Assert.True(window.Node.Active);
        Host.StepSeconds(0.4);
        Assert.Equal(["opened", "hidden", "closed", "destroy"], window.Calls);
        Assert.Null(Manager.GetWindow<TopA>());
        Assert.Empty(Complaints());
    }

    [Fact]
    public void A_window_that_wants_frames_gets_them_while_it_shows()
    {
        var window = Open<Watches>();
        window.Calls.Clear();
        // Three steps while visible give three "frame" entries, three while hidden give none, and
        // two after showing again give two. A frame sent to the hidden window would stand between
        // "hidden" and "visible".
        Host.Step(3);
        window.Show(false);
        Host.Step(3);
        window.Show();
        Host.Step(2);
        Assert.Equal(["frame", "frame", "frame", "hidden", "visible", "frame", "frame"], window.Calls);
    }

    [Fact]
    public void A_normal_window_hides_without_animation_and_stays_open()
    {
        var window = Open<NormalA>();
        window.Calls.Clear();
        window.Show(false);
        // Checked without a step in between, so the node has to go inactive within the call
        // itself. Opening again then returns the same instance, and no "create" appears among its
        // calls.
        Assert.False(window.Node.Active);
        Assert.Same(window, Open<NormalA>());
        Assert.Equal(["hidden", "visible"], window.Calls);
    }

    [Fact]
    public void A_window_shown_again_while_it_closes_stays()
    {
        var window = Open<TopA>();
        Host.StepSeconds(1);
        window.Show(false);
        // Stops part way through the closing. The two seconds after the reopening would let a
        // closing that was not called off run to its end and destroy the window. Scale, alpha and
        // hits are compared because a half-finished animation would leave them at values in
        // between.
        Host.StepSeconds(0.2);
        Assert.Same(window, Open<TopA>());
        Host.StepSeconds(2);
        Assert.False(window.IsDestroyed);
        Assert.True(window.Visible);
        Assert.Equal((1, 1, true), (window.Node.Scale.X, window.Node.Get<PanelGroup>()!.Alpha, window.Node.Get<PanelGroup>()!.TakesHits));
    }

    [Fact]
    public void Two_openings_while_the_template_loads_share_one_window()
    {
        var got = new List<TopA>();
        // No step lies between the two requests, so the second one meets a load that is still
        // under way. Both callbacks have to be called, with the same window, and the manager's
        // list may hold it only once.
        Manager.ShowWindow<TopA>(got.Add);
        Manager.ShowWindow<TopA>(got.Add);
        Host.Step(5);
        Assert.Equal(2, got.Count);
        Assert.Same(got[0], got[1]);
        Assert.Single(Manager.GetAllWindowList());
    }

    /// <summary>The real template: its asset is let go when the first window dies, while the second one waits for it.</summary>
    [Fact]
    public void A_window_closed_and_opened_again_at_once_is_there()
    {
        TableManager.Instance.Active();
        var window = Open<LandscapeCommonTipsView>();
        var first = window;
        // The timer puts closing and opening into one callback, with no frame between them.
        // `window` starts out equal to `first`, so the last comparison also fails when the second
        // opening never calls back.
        TimerMgr.Instance.AddTimer(_ =>
        {
            Manager.CloseWindow(first);
            Manager.ShowWindow<LandscapeCommonTipsView>(opened => window = opened);
        }, 0);
        Host.StepSeconds(0.5);
        Assert.NotSame(first, window);
        Assert.Empty(Complaints());
    }

    [Fact]
    public void Windows_can_be_closed_and_hidden_before_they_are_there()
    {
        // Closing before the template arrives must cancel the request together with its callback,
        // which would fail if it ran.
        Manager.ShowWindow<NormalA>(static _ => Assert.Fail("It was closed."));
        Manager.CloseWindow<NormalA>();
        Host.Step(5);
        Assert.Null(Manager.GetWindow<NormalA>());

        // Hiding, unlike closing, does not cancel the load. The window is there afterwards with
        // `Visible` and its node both off, and the next opening shows that same instance instead
        // of making another.
        Manager.ShowWindow<NormalA>();
        Manager.HideWindow<NormalA>();
        Host.Step(5);
        var hidden = Manager.GetWindow<NormalA>()!;
        Assert.Equal((false, false), (hidden.Visible, hidden.Node.Active));
        Assert.Same(hidden, Open<NormalA>());
        Assert.True(hidden.Node.Active);
    }

    [Fact]
    public void A_template_that_arrives_after_all_windows_were_closed_is_dropped()
    {
        var called = false;
        // The list itself is not used. Asking for it touches the manager before the nodes are
        // counted, so that nodes it might add on first use are already in `before` and don't pass
        // for leftovers.
        Manager.GetAllWindowList();
        var before = Host.Scene.NodeCount;
        Manager.ShowWindow<TopA>(_ => called = true);
        Manager.CloseAllWindows();
        Host.Step(5);
        Assert.False(called);
        Assert.Equal(before, Host.Scene.NodeCount);
        // A dropped load must not block the next one for the same type.
        Open<TopA>();
    }

    /// <summary>
    /// Two ways to fail: ClosesItself has a template but breaks off while it is created, NormalB
    /// has none to load. Either way the callback stays silent, list and node count return to what
    /// they were, and the log holds the particular reason as well as the general message that ends
    /// in the type's name.
    /// </summary>
    [Theory]
    [InlineData(typeof(ClosesItself), "window create failed")]
    [InlineData(typeof(NormalB), "loading the template Prefab/UI/NormalB failed")]
    public void A_failed_opening_leaves_nothing(Type type, string complaint)
    {
        var called = false;
        Manager.GetAllWindowList();
        var before = Host.Scene.NodeCount;
        // The window type is a generic argument and has to be known when compiling, so the
        // theory's `Type` can only choose between two written calls.
        if (type == typeof(NormalB))
            Manager.ShowWindow<NormalB>(_ => called = true);
        else
            Manager.ShowWindow<ClosesItself>(_ => called = true);
        Host.Step(5);
        Assert.False(called);
        Assert.Empty(Manager.GetAllWindowList());
        Assert.Equal(before, Host.Scene.NodeCount);
        var complaints = string.Join('\n', Complaints());
        Assert.Contains(complaint, complaints);
        Assert.Contains("严重错误，加载ui错误，" + type.Name, complaints);
    }

    /// <summary>
    /// `alpha` is the share of 255 in the colour of the mask: 0.8 stands for a byte of 204. A
    /// window without a mask image counts as 0.
    /// </summary>
    [Theory]
    [InlineData(MaskType.NormalType, false, 0)]
    [InlineData(MaskType.TransparentType, false, 0.01)]
    [InlineData(MaskType.NormalHaveClose, true, 0.8)]
    [InlineData(MaskType.NormalNoClose, false, 0.8)]
    [InlineData(MaskType.TransparentHaveClose, true, 0.01)]
    [InlineData(MaskType.NoneType, false, 0)]
    public void Masks_close_or_do_not(MaskType mask, bool closes, double alpha)
    {
        Masked.Mask = mask;
        Templates.Add<Masked>("<Panel size=\"200 200\"><+Image/></Panel>");
        var window = Open<Masked>();
        // The mask has to be the first child, beneath the window's own content. Its name is
        // compared by prefix only, so any ending is accepted.
        var image = window.Node.Children[0].Name.StartsWith("ModalSprite", StringComparison.Ordinal) ? window.Node.Children[0].Get<Image>() : null;
        Assert.Equal(alpha, (image?.Colour.A ?? 0) / 255.0, 0.01);
        // Taps right after an opening are ignored, as the double tap test shows, so the window
        // first gets a second to settle. The tap at 0, 0 lands on the 200 by 200 panel and must
        // not close it; the one at 400, 300 lies outside and reaches the mask.
        Host.StepSeconds(1);
        Tap(0, 0);
        Assert.True(window.Visible);
        Tap(400, 300);
        Host.StepSeconds(1);
        Assert.Equal(closes, window.IsDestroyed);
    }

    [Fact]
    public void A_double_tap_neither_goes_through_the_window_that_it_opens_nor_closes_it()
    {
        Masked.Mask = MaskType.NormalHaveClose;
        Templates.Add<Masked>();
        Templates.Add<NormalB>("<Panel name=\"Door\" size=\"200 200\"><+Image/><+Button/></Panel>");
        var taps = 0;
        Open<NormalB>().Node.Find("Door")!.Get<Button>()!.Clicked.Add(() => taps++);
        Tap(0, 0);
        var window = Open<Masked>();
        // Only two frames pass before the second tap, which falls on the same spot. The mask would
        // close the window if it took the tap, and `taps` would be 2 if the door beneath got it.
        Host.Step(2);
        Tap(0, 0);
        Host.StepSeconds(1);
        Assert.Equal((1, true), (taps, window.Visible));
    }

    [Fact]
    public void A_double_tap_that_closes_a_dialog_does_not_press_what_lies_beneath()
    {
        const string button = "<Panel name=\"Button\" size=\"200 200\"><+Image/><+Button/></Panel>";
        Templates.Add<NormalB>(button);
        Templates.Add<TopB>(button);
        var taps = 0;
        Open<NormalB>().Node.Find("Button")!.Get<Button>()!.Clicked.Add(() => taps++);
        var dialog = Open<TopB>();
        dialog.Node.Find("Button")!.Get<Button>()!.Clicked.Add(dialog.Close);
        // Lets the dialog settle, so that the first tap presses its button and closes it. The
        // second tap finds the dialog gone, with the lower button in the same place, and still
        // must not count. After another 0.8 seconds both taps do, which gives 2.
        Host.StepSeconds(1);
        Tap(0, 0);
        Tap(0, 0);
        Assert.Equal((true, 0), (dialog.IsDestroyed, taps));
        Host.StepSeconds(0.8);
        Tap(0, 0);
        Tap(0, 0);
        Assert.Equal(2, taps);
    }

    [Fact]
    public void While_windows_are_on_their_way_the_others_hear_presses_but_no_clicks()
    {
        Templates.Add<NormalB>("<Panel name=\"Door\" size=\"200 200\"><+Image/><+Button/></Panel>");
        var (door, presses, clicks) = (Open<NormalB>().Node.Find("Door")!, 0, 0);
        UIManager.AddCustomEventListener(door, PointerKind.Down, _ => presses++);
        door.Get<Button>()!.Clicked.Add(() =>
        {
            clicks++;
            Manager.ShowWindow<TopA>();
            // Has no template.
            Manager.ShowWindow<TopB>();
        });
        InputKind[] twice = [InputKind.PointerDown, InputKind.PointerUp, InputKind.PointerDown, InputKind.PointerUp];
        // All four events are fed before a single step, so the second press comes in the same
        // frame in which the first click asked for windows. Presses are counted twice, clicks
        // once.
        Array.ForEach(twice, kind => Host.Scene.Input.Feed(new InputEvent(kind, Pointer.Mouse, Host.ScreenSize / 2)));
        Host.Step();
        Assert.Equal((2, 1), (presses, clicks));
        // One of the two openings succeeds and the other fails. The last click only counts if the
        // failed one has also stopped holding clicks back.
        Host.StepSeconds(1);
        Manager.CloseWindow<TopA>();
        Tap(0, 0);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void A_window_that_fails_at_its_end_does_not_keep_others_open()
    {
        Templates.Add<FailsAtItsEnd>();
        Open<NormalA>();
        // Opened between the other two, so from whichever end the closing starts, a window is
        // still waiting when this one throws.
        Open<FailsAtItsEnd>();
        Open<TopA>();
        var nodes = Host.Scene.NodeCount;
        Manager.CloseAllWindows();
        Host.Step();
        Assert.Empty(Manager.GetAllWindowList());
        // A window may own more than one node, so three is the least that has to go.
        Assert.True(Host.Scene.NodeCount <= nodes - 3);
        Assert.Contains("forgot something", Assert.Single(Complaints()));
    }

    [Fact]
    public void A_window_stops_only_its_own_routines()
    {
        var (own, other) = (0, 0);
        var window = Open<NormalA>();
        // This routine belongs to no window, the next one to `window`. Both counters are set back
        // after the stop, so the expected 0 and 3 cover only the three frames that follow it.
        FrameUtility.StartCoroutine(Count(() => other++));
        window.StartStepRoutine(Count(() => own++));
        Host.Step(3);
        window.StopAllStepRoutines();
        (own, other) = (0, 0);
        Host.Step(3);
        Assert.Equal((0, 3), (own, other));

        static IEnumerator Count(Action count)
        {
            while (true)
            {
                count();
                yield return null;
            }
        }
    }

    [Fact]
    public void Timers_and_routines_of_a_window_end_with_it()
    {
        var beats = 0;
        var window = Open<NormalA>();
        window.AddUITimer(0.1f, () => beats++, isLoop: true);
        window.AddUITimer(0.1f, () => beats++);
        window.StartStepRoutine(Beat());
        Host.StepSeconds(0.25);
        // Within 0.25 seconds the looping timer beats at 0.1 and 0.2, the single one at 0.1, and
        // the routine at 0.2, which makes four. The routine's second beat would be due at 0.4 and
        // must not come after the closing, nor may anything that is added to the closed window.
        Assert.Equal(4, beats);
        window.Close();
        window.AddUITimer(0.1f, () => beats++);
        window.StartStepRoutine(Beat());
        Host.StepSeconds(1);
        Assert.Equal(4, beats);

        IEnumerator Beat()
        {
            yield return Wait.Seconds(0.2);
            beats++;
            yield return Wait.Seconds(0.2);
            beats++;
        }
    }

    private sealed class FailsAtItsEnd : SampleWindow
    {
        protected override void OnDestroy() => throw new InvalidOperationException("forgot something");
    }

    private sealed class Masked : SampleWindow
    {
        /// <summary>
        /// Static because the manager makes the window from its type alone, which leaves no
        /// instance to set up beforehand. It has to be set before each opening.
        /// </summary>
        public static MaskType Mask { get; set; }

        public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

        public override MaskType GetModalType() => Mask;
    }
}
