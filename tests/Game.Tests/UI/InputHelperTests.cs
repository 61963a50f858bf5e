/*
 * Drives the helpers for long presses, dragging, joysticks, buttons and taps with made-up pointer
 * events, and checks what they report and how the panel answers. The constructor opens a template
 * with a 200 by 200 Target panel, and each test puts one helper on it. Feed sends a single event
 * and steps the host, while Drag builds a press and ten moves out of Feed. Drag leaves the finger
 * down, so a test that needs the release feeds PointerUp itself.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>What the helpers for fingers make of presses and drags.</summary>
public sealed class InputHelperTests : UIFixture
{
    private readonly Panel panel;

    public InputHelperTests()
    {
        Templates.Add<NormalA>("<Panel name=\"Target\" size=\"200 200\"><+Image/><Panel name=\"Knob\" size=\"60 60\"/></Panel>");
        panel = (Panel)Open<NormalA>().Node.Find("Target")!;
    }

    [Theory]
    [InlineData(0.8, 0, true)]
    [InlineData(2, 19, false)]
    public void A_long_press_counts_faster_and_faster(double seconds, int calls, bool clicks)
    {
        var press = PointerLongPress.Get(panel);
        var (values, clicked) = (new List<int>(), false);
        press.onLongPress.Add(values.Add);
        press.onClick.Add(() => clicked = true);
        Feed(InputKind.PointerDown, 0, 0);
        Host.StepSeconds(seconds);
        Feed(InputKind.PointerUp, 0, 0);
        Assert.Equal(clicks, clicked);
        // The count has some play: 19 expected calls allow 14 to 21, as 19 * 3 / 4 is 14 in whole
        // numbers, and 0 allow up to 2.
        Assert.InRange(values.Count, calls * 3 / 4, calls + 2);
        // Equality with the sorted list means the values never fall, though they may repeat.
        Assert.Equal(values.Order(), values);
        Assert.True(values.Count == 0 || values[^1] is 3 or 4);
    }

    [Fact]
    public void A_dragged_item_follows_and_returns()
    {
        var item = new DragItem();
        item.Create(null, panel);
        var home = panel.AnchoredPosition;
        // CanDrag is not set yet, so this same drag must leave the panel at home.
        Drag(100);
        Assert.Equal(home, panel.AnchoredPosition);
        Feed(InputKind.PointerUp, 100, 0);

        item.CanDrag = true;
        Drag(100);
        Assert.InRange(panel.AnchoredPosition.X, 70, 101);
        Feed(InputKind.PointerUp, 100, 0);
        Assert.True(Vector2.Distance(home, panel.AnchoredPosition) < 0.01f);
    }

    [Fact]
    public void A_stick_stays_in_its_ring()
    {
        var (stick, places) = (panel.Add<IJoystick>(), new List<Vector2>());
        stick.OnDragAction = places.Add;
        var isUp = false;
        stick.OnPointUpAction = () => isUp = true;
        Drag(500);
        // A pull of 500 is reported as 100, half the panel's width, so the distance is capped
        // while the direction stays.
        Assert.True(Vector2.Distance(new Vector2(100, 0), places[^1]) < 0.1f);
        Feed(InputKind.PointerUp, 500, 0);
        Assert.True(isUp);
        Assert.Equal(Vector2.Zero, ((Panel)panel.Children[0]).AnchoredPosition);
    }

    [Fact]
    public void A_button_shrinks_under_the_finger()
    {
        panel.Add<ButtonEffect>();
        Feed(InputKind.PointerDown, 0, 0);
        Host.StepSeconds(0.2);
        Assert.Equal(0.9f, panel.Scale.X, 0.001f);
        Feed(InputKind.PointerUp, 0, 0);
        Host.StepSeconds(0.2);
        Assert.Equal(1, panel.Scale.X);
        Assert.Empty(Complaints());
    }

    [Fact]
    public void A_tap_with_two_fingers_is_no_click()
    {
        var calls = new List<string>();
        var listener = EventTriggerListener.Get(panel)!;
        listener.OnClick = _ => calls.Add("click");
        listener.OnDown = (_, _) => calls.Add("down");
        Tap(0, 0);
        Feed(InputKind.PointerDown, -50, 0, 1);
        Feed(InputKind.PointerDown, 50, 0, 2);
        Feed(InputKind.PointerDown, 0, 50, 3);
        // Finger 1 rises while 2 and 3 still rest on the panel, so this release must add no click
        // after the three downs.
        Feed(InputKind.PointerUp, -50, 0, 1);
        Assert.Equal(["down", "click", "down", "down", "down"], calls);
    }

    private void Drag(float to)
    {
        Feed(InputKind.PointerDown, 0, 0);
        for (var i = 1; i <= 10; i++)
            Feed(InputKind.PointerMove, to * i / 10, 0);
    }

    private void Feed(InputKind kind, float x, float y, int finger = Pointer.Mouse)
    {
        // Callers give offsets from the middle of the screen. The step after every event gives
        // each its own frame.
        Host.Scene.Input.Feed(new InputEvent(kind, finger, Host.ScreenSize / 2 + new Vector2(x, y)));
        Host.Step();
    }
}
