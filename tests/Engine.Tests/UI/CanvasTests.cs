/*
 * Checks how a canvas fits the window, and how hits, looks and bounds carry over between nested
 * panels. Each test builds its own Stage with a scene and a canvas, adds panels to it, and asks
 * the scene's systems, such as SceneRenderer and Pointers, what came of it.
 */
using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Engine.Tests.UI;

public sealed class CanvasTests
{
    [Theory]
    [InlineData(1440, 720, 1440, 720)]
    [InlineData(1920, 1080, 1440, 810)]
    [InlineData(1000, 1000, 1440, 1440)]
    [InlineData(2520, 1080, 1680, 720)]
    [InlineData(3840, 2160, 1440, 810)]
    public void A_canvas_follows_the_window(float width, float height, float expectedWidth, float expectedHeight)
    {
        using var stage = new Stage();
        // Anchored to the far corner, so its place on screen has to equal the window size.
        var corner = new Panel("Corner", stage.Canvas) { AnchorMin = Vector2.One, AnchorMax = Vector2.One };
        stage.Scene.Step();

        stage.Scene.System<SceneRenderer>().ScreenSize = new Vector2(width, height);
        stage.Scene.Step();

        // The rows fit a canvas of at least 1440 by 720, scaled by the smaller ratio. For 2520 by
        // 1080 the ratios are 1.75 and 1.5; dividing by 1.5 gives 1680 by 720.
        Assert.Equal((expectedWidth, expectedHeight), (MathF.Round(stage.Canvas.Width), MathF.Round(stage.Canvas.Height)));
        var place = ScreenPoints.ToScreen(stage.Scene, corner.ToWorld(Vector2.Zero), null);
        Assert.Equal((width, height), (MathF.Round(place.X), MathF.Round(place.Y)));
        Assert.True(Vector2.Distance(Vector2.Zero, corner.FromScreen(new Vector2(width, height))) < 0.01f);
    }

    [Fact]
    public void A_canvas_that_moved_below_another_obeys_what_holds_there()
    {
        using var stage = new Stage();
        var window = new Panel("Window");
        window.Add<Canvas>();
        stage.Scene.Add(window);
        var button = stage.Add("Button", 0, 0, 100, 100, window);
        var closed = stage.Add("Closed", 0, 0, 400, 400);
        closed.Add<PanelGroup>().TakesHits = false;
        window.SetParent(closed, keepPlace: false);

        // The window has a Canvas of its own, yet the group above it must still keep hits away
        // from the button.
        Assert.Empty(stage.Scene.System<Pointers>().FindAll(stage.Scene.System<SceneRenderer>().ScreenSize / 2));

        // Takes effect without a step in between.
        closed.Get<PanelGroup>()!.TakesHits = true;
        Assert.Equal(button, stage.Scene.System<Pointers>().Find(stage.Scene.System<SceneRenderer>().ScreenSize / 2)?.Node);
    }

    [Fact]
    public void A_look_reaches_nested_parts_that_have_none_of_their_own()
    {
        using var stage = new Stage();
        var card = stage.Add("Card", 0, 0, 100, 100);
        var shining = stage.Add("Shining", 0, 0, 50, 50, card);
        stage.Add("Deep", 0, 0, 20, 20, shining);
        stage.Add("Beside", 200, 0, 50, 50);
        using var dot = new Texture("Dot", 1, 1);
        // With a sprite on each image, the four panels give the four quads compared below.
        foreach (var image in stage.Scene.FindAll<Image>())
            image.Sprite = new Sprite(dot);
        shining.Get<Image>()!.Material = Material.Glow;
        card.Add<PanelGroup>().Material = Material.Grey;
        stage.Scene.Step();

        var grey = Material.Grey.Values.Effects;
        // Shining is grey from the group and additive besides, but its own material does not pass
        // down: Deep is just grey. Beside is outside the card and stays plain.
        Assert.Equal([grey, grey with { IsAdditive = true }, grey, default],
            stage.Scene.System<SceneRenderer>().List.Quads.ToArray().Select(static quad => quad.Effects));
    }

    [Fact]
    public void Bounds_of_a_panel_can_be_seen_from_another()
    {
        using var stage = new Stage();
        var turned = stage.Add("Turned", 100, 50, 40, 20);
        turned.Turn = 90;
        var other = stage.Add("Other", 200, 0, 10, 10);

        // Turned by 90 degrees, 40 by 20 becomes 20 by 40. Its middle is at (-100, 50) as seen
        // from Other, so the lower corner is (-110, 30).
        var bounds = turned.BoundsIn(other);

        Assert.True(Vector2.Distance(bounds.Min, new Vector2(-110, 30)) < 0.01f);
        Assert.True(Vector2.Distance(bounds.Size, new Vector2(20, 40)) < 0.01f);
    }
}
