/*
 * Checks that NumberPopup shows copies of its inactive sample over places in the world, lets them
 * rise and then uses them again.
 */
using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Engine.Tests.UI;

public sealed class NumberPopupTests
{
    [Fact]
    public void Numbers_rise_over_their_place_and_serve_again()
    {
        using var stage = new Stage();
        var camera = stage.Scene.Add("Camera").Add<Camera>();
        // The sample counts as a child of the canvas, so with two copies there are three.
        var sample = new Panel("Sample", stage.Canvas) { Active = false };
        sample.Add<Label>();
        var popup = sample.Add<NumberPopup>();

        popup.Show("12", new Vector2(2, 1));
        popup.Show("7", new Vector2(-2, 1));
        var (first, second) = (stage.Canvas.Children[^2], stage.Canvas.Children[^1]);
        Assert.Equal(("12", "7"), (first.Get<Label>()!.Text, second.Get<Label>()!.Text));
        Assert.Equal(72, first.LocalPosition.Y, 0.1f);

        stage.Steps(10);
        Assert.InRange(first.LocalPosition.Y, 90, 72 + popup.Rise);
        // With the camera at x = 2 the first number's place comes to the middle of the view. The
        // number must follow it there, give or take Spread.
        camera.Node.LocalPosition = new Vector3(2, 0, 0);
        stage.Steps(1);
        Assert.InRange(first.LocalPosition.X, -popup.Spread, popup.Spread);

        stage.Steps(40);
        Assert.False(first.Active || second.Active);
        // Both copies have run out and are inactive, so a third number must take one of them and
        // add no child.
        popup.Show("3", default);
        Assert.Equal(3, stage.Canvas.Children.Count);
    }
}
