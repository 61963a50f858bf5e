/*
 * Checks a ScrollView by its geometry: the tests set a position or feed pointer input through the
 * Stage, then measure where the content's edges lie in the viewport. AddView puts the view at the
 * middle of the canvas, so the point (0, 0) falls on it. The scene has to be stepped before a
 * glide or a wheel turn shows in the position.
 */
using System.Numerics;
using Vexa.Engine.UI;

namespace Vexa.Engine.Tests.UI;

public sealed class ScrollTests : IDisposable
{
    private readonly Stage stage = new();

    /// <summary>
    /// Stage.Dispose also asserts that the log is empty, so a test fails on a complaint it did not
    /// take.
    /// </summary>
    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    [InlineData(0.25f, 0.25f)]
    [InlineData(-1, 0)]
    [InlineData(3, 1)]
    public void Position_1_is_right_and_top(float set, float expected)
    {
        var view = AddView(1000, 900);
        view.Horizontal = true;

        view.Position = new Vector2(set, set);

        Assert.Equal(expected, view.HorizontalPosition, 0.001f);
        Assert.Equal(expected, view.VerticalPosition, 0.001f);
        var corner = view.Content!.BoundsIn(view.Viewport);
        // The view of 300 x 200 has its lower left corner at (-150, -100), and the content
        // overhangs it by 700 both ways. A set value of 3 is held to 1, which gives a left edge of
        // -850.
        Assert.Equal(-150 - expected * 700, corner.Min.X, 0.01f);
        Assert.Equal(-100 - expected * 700, corner.Min.Y, 0.01f);
    }

    [Fact]
    public void New_content_and_a_position_count_in_the_same_call()
    {
        var view = AddView(300, 0);
        var content = view.Content!;
        var column = content.Add<Arrange>();
        column.FitHeight = true;
        for (var i = 0; i < 10; i++)
            _ = new Panel("Row", content) { Size = new Vector2(100, 50) };

        // No step runs after the rows are added, so the new height must count within this call:
        // ten rows of 50 make 500.
        view.VerticalPosition = 0;

        Assert.Equal(-100, content.BoundsIn(view.Viewport).Min.Y, 0.01f);
        Assert.Equal(0, view.VerticalPosition);
    }

    [Fact]
    public void A_finger_drags_flings_and_pulls_past_the_end()
    {
        var view = AddView(300, 2000);
        view.VerticalPosition = 1;
        // 900 above the middle of the content is 100 below its top, which is right under the
        // finger; the drags must still not click it.
        var button = stage.Add("Button", 0, 900, 100, 40, view.Content!).Add<Button>();
        var clicks = 0;
        List<float> heard = [];
        button.Clicked.Add(() => clicks++);
        view.Changed.Add(position => heard.Add(position.Y));
        stage.Steps(1);
        heard.Clear();

        stage.Drag(Vector2.Zero, new Vector2(0, 100), steps: 10);
        // The content overhangs by 1800, and 90 of the 100 dragged units move it: 1 - 0.05 = 0.95.
        Assert.Equal(1 - 90 / 1800f, view.VerticalPosition, 0.001f);
        stage.Release(new Vector2(0, 100));
        var released = view.VerticalPosition;
        stage.Steps(200);
        Assert.True(view.VerticalPosition < released - 0.01f, "It should glide on.");
        Assert.Equal(heard.OrderDescending(), heard);

        view.VerticalPosition = 1;
        stage.Drag(Vector2.Zero, new Vector2(0, -90));
        var pulled = view.Content!.BoundsIn(view.Viewport).Max.Y;
        // The top edge rests at 100. Following the finger fully would bring it to 10, so this
        // range demands that it lags behind.
        Assert.InRange(pulled, 20, 80);
        stage.Release(new Vector2(0, -90));
        stage.Steps(60);
        Assert.Equal(100, view.Content!.BoundsIn(view.Viewport).Max.Y, 0.01f);
        Assert.Equal(0, clicks);
    }

    [Theory]
    [InlineData(5, 0)]
    [InlineData(48, 1)]
    public void A_tap_stops_what_flies_past_and_presses_what_hardly_moves(int steps, int expected)
    {
        var view = AddView(300, 2000);
        view.VerticalPosition = 1;
        var clicks = 0;
        view.Content!.Add<Image>();
        view.Content.Add<Button>().Clicked.Add(() => clicks++);
        stage.Drag(Vector2.Zero, new Vector2(0, 90), steps: 6);
        stage.Release(new Vector2(0, 90));
        stage.Steps(steps);

        // After 5 steps the glide is still fast and the tap only halts it; after 48 it is slow
        // enough that the tap also clicks.
        stage.Tap(0, 0);

        var stopped = view.VerticalPosition;
        stage.Steps(10);
        Assert.Equal((expected, stopped), (clicks, view.VerticalPosition));
    }

    [Theory]
    [InlineData(true, false, 0, -1, 0, -120)]
    [InlineData(false, true, 0, -1, 120, 0)]
    [InlineData(false, true, 0, 1, 0, 0)]
    [InlineData(true, true, 0, -1, 0, -120)]
    public void The_wheel_moves_the_view_along_its_own_axis(bool vertical, bool horizontal, float x, float y, float right, float up)
    {
        var view = AddView(1000, 900);
        (view.Vertical, view.Horizontal) = (vertical, horizontal);
        view.Position = new Vector2(0, 1);
        var start = view.Content!.BoundsIn(view.Viewport).Min;
        stage.Feed(InputKind.PointerMove, 0, 0);
        stage.Feed(InputKind.Wheel, x, y);

        stage.Steps(60);

        var moved = view.Content!.BoundsIn(view.Viewport).Min - start;
        // The content moves against the view, hence the signs. With both axes on, the vertical one
        // takes the wheel.
        Assert.Equal((-right, -up), (MathF.Round(moved.X), MathF.Round(moved.Y)));
    }

    [Fact]
    public void Only_what_lies_in_the_window_takes_hits()
    {
        var view = AddView(300, 2000);
        view.VerticalPosition = 1;
        var row = stage.Add("Row", 0, 940, 300, 100, view.Content!);
        var pointers = stage.Scene.System<Pointers>();

        // The view reaches 100 pixels above the window's middle at (720, 360), so 90 is inside and
        // 120 outside.
        Assert.Same(row, pointers.Find(new Vector2(720, 360 + 90))?.Node);
        Assert.Null(pointers.Find(new Vector2(720, 360 + 120)));
    }

    private ScrollView AddView(float width, float height)
    {
        var view = stage.Add("View", 0, 0, 300, 200).Add<ScrollView>();
        // Pivot and anchors of (0, 1) pin the content by its top left corner, so it grows to the
        // right and downwards.
        view.Content = new Panel("Content", view.Node) { Size = new Vector2(width, height) };
        (view.Content.Pivot, view.Content.AnchorMin, view.Content.AnchorMax) = (Vector2.UnitY, Vector2.UnitY, Vector2.UnitY);
        return view;
    }
}
