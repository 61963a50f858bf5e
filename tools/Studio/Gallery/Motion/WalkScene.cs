/*
 * Sends three walkers to and fro across a yard with houses in it. Build draws the same outlines
 * that it hands to the WalkGraph, so what is seen is also what the paths are found on. Each walker
 * carries a Box beside the Walker, and a Footprints component that looks at the Walker's progress
 * in each frame. A tween swaps the destinations for as long as the scene runs.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>Walkers go round houses and leave footprints; a trigger lights up while somebody stands in it.</summary>
internal sealed class WalkScene : IGalleryScene
{
    /// <summary>
    /// An L shape: the part right of x = 4 and above y = 1 is missing. The second house stands on
    /// the lower edge, so the way past it leads over its top at y = 1.
    /// </summary>
    private static readonly Vector2[] Yard = [new(-9, -4), new(9, -4), new(9, 1), new(4, 1), new(4, 4), new(-9, 4)];
    private static readonly Rect[] Houses = [new(-6, -2, 3, 4), new(-1, -4, 1.5f, 5), new(2.2f, -2.5f, 3, 1.5f)];

    private static readonly (Vector2 From, Vector2 To, string Colour)[] Ways =
    [
        (new(-8, 0), new(8, 0), "#6BCB5C"), (new(3, 3.4f), new(7, -3.3f), "#4C9BFF"), (new(-7.5f, 3.3f), new(-2, -3.3f), "#FF9F38"),
    ];

    public string Name => "walking";

    public int StepsBeforePicture => 200;

    public void Build(Scene scene)
    {
        Stage.AddCamera(scene);
        Draw(scene, Yard, Page.Teal);
        foreach (var house in Houses)
            Draw(scene, CornersOf(house), Page.Amber);
        scene.Add("Yard").Add<WalkGraph>().Replace(Yard, Houses.Select(CornersOf));
        // Lies just short of x = 8, where the first walker's way ends.
        AddTrigger(scene, new Vector2(7.9f, 0));
        foreach (var (from, to, colour) in Ways)
        {
            var walker = Stage.Show(scene, Samples.Blob(colour), from.X, from.Y, 0.5f).Node.Add<Walker>();
            walker.Node.Add<Box>().Size = new Vector2(0.8f);
            walker.Node.Add<Footprints>();
            walker.Destination = to;
            // The walker is already on its way to the far end, so the first swap sends it back.
            // Each way gets eight seconds, whether or not the walker has arrived by then.
            Tween.Of(walker).Wait(8).Call(() => walker.Destination = from).Wait(8).Call(() => walker.Destination = to).Repeat(-1);
        }
    }

    private static Vector2[] CornersOf(Rect rect) =>
        [rect.Min, new(rect.Min.X, rect.Max.Y), rect.Max, new(rect.Max.X, rect.Min.Y)];

    private static void Draw(Scene scene, Vector2[] outline, Colour colour)
    {
        var line = scene.Add("Outline").Add<Line>();
        (line.Colour, line.Width) = (colour, 0.06f);
        // Repeats the first corner to close the outline.
        line.SetPoints([.. outline, outline[0]]);
    }

    private static void AddTrigger(Scene scene, Vector2 place)
    {
        var light = Stage.Show(scene, Samples.Glow(), place.X, place.Y, 4);
        light.Colour = Page.Cream.Fade(0.2f);
        var trigger = light.Node.Add<TriggerBox>();
        trigger.Size = new Vector2(0.5f);
        trigger.Entered += _ => Tween.Of(light).Tint(light, Page.Amber, 0.2);
        trigger.Left += _ => Tween.Of(light).Tint(light, Page.Cream.Fade(0.2f), 0.5);
    }

    /// <summary>Leaves a mark four times a second.</summary>
    private sealed class Footprints : Component
    {
        /// <summary>
        /// The time from which the next mark may be left; zero lets the first one come at once.
        /// </summary>
        private double next;

        protected override void OnFrame()
        {
            // While the walker rests the time is not moved on, so a mark is due as soon as it sets
            // off again.
            if (Clock.Now < next || Get<Walker>() is not { HasArrived: false })
                return;
            // Counts from now and not from the missed time, so a rest is not followed by a burst
            // of marks.
            next = Clock.Now + 0.25;
            var print = Stage.Show(Scene, Samples.Star(), Node.Position.X, Node.Position.Y, 0.3f);
            print.Order = -1;
            // A mark removes itself after 6 + 1 seconds, which keeps a walker's trail to about 28
            // of them.
            Tween.Of(print).Wait(6).Tint(print, Colour.Clear, 1).Then(print.Node.Destroy);
        }
    }
}
