/*
 * Runs labels through the scene renderer and inspects the quads it lists: where they stand on the
 * screen, their colours, and the textures that hold their glyphs. The constructor sets up a camera
 * and a panel with one label; a test changes the label or the screen size, steps the scene and
 * reads the list. Many steps are run where glyphs are painted or let go over time. The last tests
 * check settings from a template and pointer hits without drawing.
 */
using System.Numerics;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Tests;

namespace Vexa.Engine.Tests.Text;

public sealed class LabelTests : IDisposable
{
    private readonly Scene scene = new();
    private readonly SceneRenderer renderer;
    private readonly Camera camera;
    private readonly Label label;

    public LabelTests()
    {
        renderer = scene.System<SceneRenderer>();
        camera = scene.Add("Camera").Add<Camera>();
        var panel = scene.Add(new Panel("Label") { Scale = new Vector2(10f / 720), Size = new Vector2(301, 51) });
        label = panel.Add<Label>();
        label.Text = "Gold 12";
    }

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Shows_glyphs_pixel_by_pixel_at_every_size_that_lasts()
    {
        foreach (var screen in (Vector2[])[new(1440, 720), new(2160, 1080), new(1001, 501)])
        {
            renderer.ScreenSize = screen;
            // The glyphs for the new screen size need not be ready in the first step, so the check
            // waits ten.
            scene.Steps(10);
            foreach (var quad in renderer.List.Quads)
            {
                var start = camera.WorldToScreen(quad.Corners.BottomLeft);
                var size = camera.WorldToScreen(quad.Corners.TopRight) - start;
                // A region is a fraction of its texture, so times the texture's size it gives
                // pixels. If the quad covers just as many screen pixels and starts on a whole one,
                // each texel lands on one pixel and nothing is blurred.
                var pixels = (quad.Region.BottomRight - quad.Region.TopLeft) * quad.Texture!.Size;
                Assert.Equal(0, Vector2.Distance(size, pixels), 0.02f);
                Assert.Equal(0, Vector2.Distance(start, new Vector2(MathF.Round(start.X), MathF.Round(start.Y))), 0.02f);
            }
        }
    }

    [Fact]
    public void Stays_while_its_glyphs_are_painted_at_another_size()
    {
        // 154 different letters make the repainting as much work as possible, so that the steps in
        // between can be watched.
        label.Text = string.Concat(Enumerable.Range('!', 94).Concat(Enumerable.Range('À', 60)).Select(static letter => (char)letter));
        scene.Steps(10);
        renderer.ScreenSize = new Vector2(2160, 1080);
        for (var step = 0; step < 20; step++)
        {
            scene.Step();
            // Checked after each step, since a gap of one step is already a flicker: the old
            // glyphs have to stay until the new ones can replace them.
            Assert.True(renderer.List.Count > 0, $"Gone in step {step}");
        }
    }

    [Fact]
    public void Lets_go_of_glyphs_that_nobody_sees()
    {
        scene.Step();
        var texture = renderer.List.Quads[0].Texture!;
        // Being shown for 500 steps must keep the texture alive; the same number of steps unseen
        // must dispose of it. The real limit lies somewhere below 500.
        scene.Steps(500);
        Assert.False(texture.IsDisposed);
        label.Node.Active = false;
        scene.Steps(500);
        Assert.True(texture.IsDisposed);
        label.Node.Active = true;
        scene.Step();
        Assert.False(renderer.List.Quads[0].Texture!.IsDisposed);
    }

    [Fact]
    public void Shows_nothing_of_what_it_has_let_go_while_new_glyphs_are_painted()
    {
        label.Text = string.Concat(Enumerable.Range('!', 94).Concat(Enumerable.Range('À', 60)).Select(static letter => (char)letter));
        scene.Steps(10);
        label.Node.Active = false;
        // Long enough for the textures to be disposed of, as the test before shows. Quads
        // remembered from then must not come back while the label paints its glyphs again.
        scene.Steps(500);
        label.Node.Active = true;
        for (var step = 0; step < 10; step++)
        {
            scene.Step();
            Assert.DoesNotContain(renderer.List.Quads.ToArray(), static quad => quad.Texture!.IsDisposed);
        }
    }

    [Fact]
    public void Paints_shadow_and_outline_behind_all_letters()
    {
        label.Text = "a<color=#FF000080>b</color>";
        label.Colour = new Colour(0, 0, 255, 128);
        label.Outline = new Colour(1, 1, 1);
        label.OutlineWidth = 3;
        label.Shadow = new Colour(2, 2, 2);
        scene.Step();

        var colours = Enumerable.Range(0, renderer.List.Count).Select(rank => renderer.List[rank].Colour.TopLeft.ToString());

        // Both shadows come first, then both outlines, then the letters, so no letter is covered
        // by its neighbour's outline. The b has its tag's alpha times the label's: 128 * 128 / 255
        // is about 64, or 0x40. Shadow and outline are 0x40 under both letters, though the letters
        // differ.
        Assert.Equal(["#02020240", "#02020240", "#01010140", "#01010140", "#0000FF80", "#FF000040"], colours);
    }

    [Fact]
    public void Costs_no_memory_while_nothing_changes()
    {
        // The first steps may allocate for glyphs and lists; only a settled Draw has to do
        // without.
        scene.Steps(50);
        Assert.Equal(0, Memory.AllocatedBy(renderer.Draw));
    }

    [Fact]
    public void Writes_lines_over_everything_in_the_windows_own_pixels()
    {
        camera.IsForInterface = true;
        renderer.ScreenSize = new Vector2(2000, 900);
        scene.Add("Frame rate").Add<OverlayText>().Text = "II";
        scene.Step();

        // The overlay has to be drawn last to lie on top, so the last quad is its second I.
        var area = renderer.List[renderer.List.Count - 1].Corners;
        var (low, high) = (camera.WorldToScreen(area.BottomLeft), camera.WorldToScreen(area.TopRight));

        // The screen's y grows upwards, so above 870 of 900 means the top edge. The letter's
        // height is about 14 pixels, give or take 4, whatever the camera shows.
        Assert.True(low is { X: > 0, Y: > 870 } && high is { X: < 30, Y: < 900 }, $"{low} {high}");
        Assert.Equal(20 * 0.714f, high.Y - low.Y, 4f);
    }

    [Fact]
    public void Leaves_out_a_sign_that_is_too_wide_for_any_texture()
    {
        using var log = new LogGuard();
        (label.Text, label.Size) = ("﷽A", 320);
        scene.Step();

        // The first sign is too wide at size 320 and is dropped without a log line; the A beside
        // it is still drawn.
        Assert.Single(renderer.List.Quads.ToArray());
        Assert.Empty(log.Lines);
    }

    [Fact]
    public void Takes_its_settings_from_a_template()
    {
        var template = new TemplateReader(new AssetFinder(static _ => null)).Read("Sign", """
            <Panel size="300 50"><+Label text="Gold" size="44" align="Centre" place="Top" colour="#FFF6E0" shrink="20"
                wraps="true" markup="false" outline="#2B1D33" outlineWidth="3" shadow="#00000080" shadowOffset="0 -4"/></Panel>
            """);

        var made = template.Make(scene).Get<Label>()!;

        // The attribute shrink fills LeastSize. Colours without an alpha are printed without one,
        // as the next check but one shows.
        Assert.Equal(("Gold", 44f, TextAlign.Centre, TextPlace.Top, 20f), (made.Text, made.Size, made.Align, made.Place, made.LeastSize));
        Assert.Equal((true, false, 3f, new Vector2(0, -4)), (made.Wraps, made.Markup, made.OutlineWidth, made.ShadowOffset));
        Assert.Equal("#FFF6E0 #2B1D33 #00000080", $"{made.Colour} {made.Outline} {made.Shadow}");
    }

    [Fact]
    public void Takes_hits_when_told_or_when_its_node_answers_to_pointers()
    {
        Assert.False(label.TakesHits);
        label.Node.Add<PointerListener>();
        // Until it is set, TakesHits follows whether the node has a pointer listener; a value once
        // set wins over that, here false in spite of the listener.
        Assert.True(label.TakesHits);
        label.TakesHits = false;
        Assert.False(label.TakesHits);
    }
}
