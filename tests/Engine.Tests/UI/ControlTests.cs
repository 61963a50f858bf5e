/*
 * Drives buttons, toggles, sliders, a scroll bar and sliced images through a Stage and checks what
 * they report or what the renderer lists for them. xUnit makes a new ControlTests for each test
 * case, so the stage starts afresh every time and Dispose ends it. A test adds panels, feeds taps,
 * drags or keys, lets the scene step, and then reads listener calls, values, places or quads.
 * Positions count from the middle of the canvas with y upwards, so a tap at 0, 0 meets a panel
 * placed at 0, 0.
 */
using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Engine.Tests.UI;

public sealed class ControlTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Interactable on the button, Interactable on the group above it and On must all be true for a
    /// tap to count. The last three rows switch them off one at a time.
    /// </summary>
    [Theory]
    [InlineData(true, true, true, 1)]
    [InlineData(false, true, true, 0)]
    [InlineData(true, false, true, 0)]
    [InlineData(true, true, false, 0)]
    public void Only_a_button_that_works_answers_fingers(bool isInteractable, bool groupIs, bool isOn, int taps)
    {
        var button = stage.Add("Button", 0, 0, 100, 40).Add<Button>();
        // The group sits on the canvas and not on the button, so the row with groupIs false shows
        // that its state reaches what lies below it.
        stage.Canvas.Add<PanelGroup>().Interactable = groupIs;
        (button.Interactable, button.On) = (isInteractable, isOn);
        var clicks = 0;
        button.Clicked.Add(() => clicks++);

        stage.Tap(0, 0);
        Assert.Equal(taps, clicks);

        // Click called from code asks for none of the three conditions, so it adds one call in
        // every row, also where the tap added none.
        button.Click();
        Assert.Equal(taps + 1, clicks);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_button_lights_up_under_the_mouse_if_it_works(bool isInteractable)
    {
        stage.Scene.Add("Camera").Add<Camera>().IsForInterface = true;
        var panel = stage.Add("Button", 0, 0, 100, 40);
        var button = panel.Add<Button>();
        // One sprite serves both for rest and as PressedSprite, so a swapped picture cannot be
        // what tells the looks apart; the Effects of the first quad have to.
        panel.Get<Image>()!.Sprite = button.PressedSprite = new Sprite(new Texture("Button", 1, 1));
        button.Interactable = isInteractable;
        var away = Look();

        stage.Feed(InputKind.PointerMove, 0, 0);
        Assert.Equal(isInteractable, Look() != away);
        // The button spans -50 to 50, so 300 lies well outside it, and the look must return
        // exactly to the one taken before the mouse came.
        stage.Feed(InputKind.PointerMove, 300, 0);
        Assert.Equal(away, Look());

        Effects Look()
        {
            // The renderer's list follows the scene's steps, so the step comes before the read;
            // otherwise the quad could still show the state before the last input.
            stage.Scene.Step();
            return stage.Scene.System<SceneRenderer>().List.Quads[0].Effects;
        }
    }

    [Theory]
    [InlineData(Key.Enter, 0, 1)]
    [InlineData(Key.Escape, 0, 0)]
    [InlineData(Key.Enter, 20, 0)]
    public void A_key_taps_its_button_unless_something_lies_over_it(Key key, float coverSize, int taps)
    {
        var button = stage.Add("Button", 0, 0, 100, 40).Add<Button>();
        button.Key = Key.Enter;
        var clicks = 0;
        button.Clicked.Add(() => clicks++);
        // At 20 x 20 the cover hides just the middle of a 100 x 40 button, and that is enough to
        // silence its key. With size 0 it covers nothing and the key goes through.
        stage.Add("Cover", 0, 0, coverSize, coverSize);

        stage.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: key));
        stage.Steps(2);

        Assert.Equal(taps, clicks);
    }

    /// <summary>The dark round a window closes it, unless the window has a cross for that.</summary>
    [Theory]
    [InlineData(false, 200, "Dark")]
    [InlineData(true, 200, "Cross")]
    [InlineData(false, 5000, null)]
    public void What_fills_the_screen_leaves_its_key_to_a_button_on_it(bool hasCross, float windowSize, string? expected)
    {
        // Dark reaches beyond the screen. The window hides its middle in every row, yet at 200
        // units there is bare ground left around it and Dark keeps Escape. At 5000 it is covered
        // completely and no button answers, hence null.
        stage.Add("Dark", 0, 0, 4000, 4000).Add<Button>().Key = Key.Escape;
        stage.Add("Window", 0, 0, windowSize, windowSize);
        // Both buttons now hold Escape, and the one on top must win over the one that fills the
        // screen.
        if (hasCross)
            stage.Add("Cross", 0, 0, 40, 40).Add<Button>().Key = Key.Escape;

        Assert.Equal(expected, stage.Scene.System<Pointers>().ButtonOf(Key.Escape)?.Node.Name);
    }

    [Fact]
    public void What_a_group_shows_in_grey_stays_grey_under_the_mouse()
    {
        stage.Scene.Add("Camera").Add<Camera>().IsForInterface = true;
        var panel = stage.Add("Button", 0, 0, 100, 40);
        panel.Get<Image>()!.Sprite = panel.Add<Button>().PressedSprite = new Sprite(new Texture("Button", 1, 1));
        stage.Feed(InputKind.PointerMove, 0, 0);
        var works = Look();

        // The pointer has not moved since the first look, so the group's material alone accounts
        // for the difference: grey must replace the lit look.
        panel.Add<PanelGroup>().Material = Material.Grey;
        Assert.NotEqual(works, Look());

        Effects Look()
        {
            stage.Scene.Step();
            return stage.Scene.System<SceneRenderer>().List.Quads[0].Effects;
        }
    }

    [Fact]
    public void What_lies_on_a_button_comes_back_to_its_place_even_if_it_changes_meanwhile()
    {
        var panel = stage.Add("Button", 0, 0, 100, 40);
        // Arrange places the text, while the free mark stands by its own AnchoredPosition, so
        // sinking has to work for both kinds of child.
        panel.Add<Arrange>().Alignment = new Anchors(new Vector2(0.5f), new Vector2(0.5f));
        panel.Add<Button>().Sink = 4;
        var text = new Panel("Text", panel) { Size = new Vector2(50, 20) };
        var mark = new Panel("Mark", panel) { IsFree = true, AnchoredPosition = Vector2.Zero };

        stage.Feed(InputKind.PointerDown, 0, 0);
        stage.Steps(1);
        Assert.Equal((-4, -4), (text.ToLocalCentre(panel).Y, mark.ToLocalCentre(panel).Y));
        // A new size while the button is down makes the text's place be worked out again in
        // mid-press. On release both children must be back at 0; undoing the sink on top of a
        // fresh layout would leave the text at +4.
        text.Size = new Vector2(70, 20);
        stage.Feed(InputKind.PointerUp, 0, 0);
        stage.Steps(1);
        Assert.Equal((0, 0), (text.ToLocalCentre(panel).Y, mark.ToLocalCentre(panel).Y));
    }

    [Fact]
    public void A_plate_smaller_than_its_borders_keeps_its_corners_round_and_whole()
    {
        // The borders need 15 + 15 = 30 units but the plate is 20 wide, so both corners shrink to
        // share it and no middle column remains. That is why the first two quads are the left and
        // the right corner of one row.
        var image = stage.Add("Plate", 0, 0, 20, 100).Get<Image>()!;
        (image.Sprite, image.Shape) = (new Sprite(new Texture("Plate", 40, 40)) { Border = new Border(15, 15, 15, 15) }, ImageShape.Sliced);
        stage.Steps(1);
        var quads = stage.Scene.System<SceneRenderer>().List.Quads;
        var (left, right) = (quads[0], quads[1]);
        // The corners still read their full part of the texture: 15 / 40 = 0.375 from the left and
        // 25 / 40 = 0.625 to the right. The height shrinks along with the width, which keeps the
        // corner square.
        Assert.Equal((0, 0.375f, 0.625f, 1), (left.Region.BottomLeft.X, left.Region.BottomRight.X, right.Region.BottomLeft.X, right.Region.BottomRight.X));
        Assert.Equal(left.Corners.Bounds.Width, left.Corners.Bounds.Height, 0.001f);
    }

    /// <summary>Whatever is reduced further is read from a smaller copy, and blurs.</summary>
    [Fact]
    public void The_sides_of_a_low_plate_are_as_sharp_as_its_corners()
    {
        // The borders take 30 of the 34 units, so 4 are left for a middle that has 10 in the
        // texture. Squeezing all of it in would reduce the sides 10 / 4 = 2.5 times while the
        // corners keep their scale.
        var image = stage.Add("Plate", 0, 0, 100, 34).Get<Image>()!;
        (image.Sprite, image.Shape) = (new Sprite(new Texture("Plate", 40, 40)) { Border = new Border(15, 15, 15, 15) }, ImageShape.Sliced);
        stage.Steps(1);
        // Quads whose region starts at x = 0 form the left column. Dividing texture height by
        // drawn height gives each one's reduction.
        var reductions = stage.Scene.System<SceneRenderer>().List.Quads.ToArray().Where(static quad => quad.Region.BottomLeft.X == 0)
            .Select(static quad => MathF.Round(quad.Region.Bounds.Height / quad.Corners.Bounds.Height, 2)).ToArray();
        // More than two quads prove that the column has sides between its corners; with corners
        // alone the comparison below would say nothing.
        Assert.True(reductions.Length > 2);
        Assert.Single(reductions.Distinct());
    }

    [Fact]
    public void Listeners_are_called_as_they_stood_when_the_call_began()
    {
        var button = stage.Add("Button", 0, 0, 100, 40).Add<Button>();
        List<string> heard = [];
        Action last = () => heard.Add("last");
        // Changes the list while it is being called. The removed listener is still heard in that
        // round and the added one is not. In the second round "last" is gone and one "late"
        // answers; the further "late" added then has to wait again.
        button.Clicked.Add(() =>
        {
            heard.Add("first");
            button.Clicked.Remove(last);
            button.Clicked.Add(() => heard.Add("late"));
        });
        button.Clicked.Add(last);

        button.Click();
        Assert.Equal(["first", "last"], heard);
        button.Click();
        Assert.Equal(["first", "last", "first", "late"], heard);
    }

    [Fact]
    public void A_group_switches_the_others_off_first()
    {
        List<string> heard = [];
        var group = stage.Canvas.Add<ToggleGroup>();
        var toggles = new Toggle[3];
        for (var i = 0; i < 3; i++)
        {
            var name = $"T{i}";
            var toggle = toggles[i] = stage.Add(name, i * 100, 0, 80, 40).Add<Toggle>();
            toggle.Group = group;
            toggle.Changed.Add(isOn => heard.Add($"{name} {isOn}"));
        }

        // Setting the same value twice must be heard once.
        toggles[1].IsOn = true;
        toggles[1].IsOn = true;
        stage.Tap(200, 0);
        // The second tap meets a toggle that is already on. As the group does not yet allow none,
        // it stays on and nothing is heard.
        stage.Tap(200, 0);

        Assert.Equal(["T1 True", "T1 False", "T2 True"], heard);
        Assert.Same(toggles[2], group.FirstOn);

        group.AllowsNone = true;
        stage.Tap(200, 0);
        Assert.Null(group.FirstOn);
    }

    [Fact]
    public void Groups_work_before_their_window_is_shown()
    {
        // The window has no parent and is inactive, so the group must do its work without a scene
        // that steps.
        var window = new Panel("Window") { Active = false };
        var group = window.Add<ToggleGroup>();
        var (first, second) = (new Panel("A", window).Add<Toggle>(), new Panel("B", window).Add<Toggle>());
        (first.Group, second.Group) = (group, group);
        first.IsOn = true;

        var copy = window.Copy(stage.Canvas);
        var (firstCopy, secondCopy) = (copy.Children[0].Get<Toggle>()!, copy.Children[1].Get<Toggle>()!);
        // Switching on the second copy must switch off the first copy and leave the first toggle
        // of the source on, which holds if the copies refer to the copied group and not to the
        // source's.
        secondCopy.IsOn = true;

        Assert.Equal((false, true, true, false), (firstCopy.IsOn, secondCopy.IsOn, first.IsOn, second.IsOn));
    }

    [Theory]
    [InlineData(BarDirection.ToRight, 50, 0, 0.75f)]
    [InlineData(BarDirection.ToLeft, 50, 0, 0.25f)]
    [InlineData(BarDirection.Up, 0, 50, 0.75f)]
    [InlineData(BarDirection.Down, 0, 300, 0)]
    public void A_slider_follows_the_finger(BarDirection direction, float x, float y, float expected)
    {
        // The slider spans -100 to 100 both ways. At x = 50 the share is 150 / 200 = 0.75, or 0.25
        // counted from the right. At y = 300 the finger is beyond the top, so the handle stops at
        // 100 and Down gives 0.
        var slider = stage.Add("Slider", 0, 0, 200, 200).Add<Slider>();
        var handle = stage.Add("Handle", 0, 0, 10, 10, slider.Node);
        (slider.Direction, slider.Handle) = (direction, handle);
        slider.SetQuietly(0.5f);
        var calls = 0;
        slider.Changed.Add(_ => calls++);

        stage.Drag(Vector2.Zero, new Vector2(x, y), steps: 1);

        Assert.Equal(expected, slider.Value, 0.001f);
        Assert.Equal(new Vector2(x, Math.Min(y, 100)), handle.ToLocalCentre(slider.Node));
        Assert.Equal(1, calls);
        // An unchanged value raises no call, and neither does SetQuietly, which still limits 7 to
        // 1.
        slider.Value = expected;
        slider.SetQuietly(7);
        Assert.Equal((1, 1f), (calls, slider.Value));
    }

    [Fact]
    public void A_scroll_bar_shows_progress_by_its_handle()
    {
        var bar = stage.Add("Bar", 0, 0, 200, 20).Add<ScrollBar>();
        var handle = stage.Add("Handle", 0, 0, 0, 20, bar.Node);
        bar.Handle = handle;

        bar.Size = 0.25f;
        Assert.Equal(50, handle.Width);

        // The handle is 50 wide and starts at -100, so its centre is at -75 and it can travel 150.
        // The finger grips it at -80 and moves by 75, giving 75 / 150 = 0.5. Were the centre to
        // jump to the finger, the result would be 70 / 150.
        stage.Drag(new Vector2(-80, 0), new Vector2(-5, 0));
        Assert.Equal(0.5f, bar.Value, 0.001f);
    }
}

internal static class PanelChecks
{
    /// <summary>The middle of a panel in another node's axes, in whole units.</summary>
    public static Vector2 ToLocalCentre(this Panel panel, Node node)
    {
        // Rounding lets the tests compare places for equality without a tolerance.
        var centre = panel.BoundsIn(node).Centre;
        return new Vector2(MathF.Round(centre.X), MathF.Round(centre.Y));
    }
}
