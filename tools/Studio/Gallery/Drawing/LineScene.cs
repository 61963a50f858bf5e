/*
 * Draws three fixed lines, and hangs trails and after-images on sprites that small components
 * move. Circling and Running compute the position from the clock afresh every frame, so they add
 * up no error and overwrite the place given to Stage.Show.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;

namespace Vexa.Studio;

/// <summary>Lines with sharp and gentle corners, trails behind circling stars, and after-images of a runner.</summary>
internal sealed class LineScene : IGalleryScene
{
    public string Name => "lines";

    public void Build(Scene scene)
    {
        Stage.AddCamera(scene);
        Line(scene, 0.2f, "#FFE14D", Enumerable.Range(0, 12).Select(static i => new Vector2(-9 + i * 0.7f, 3 + i % 2 * 1.2f)));
        Line(scene, 0.03f, "#46D9FF", Enumerable.Range(0, 60).Select(static i => new Vector2(-9 + i * 0.13f, 1 + MathF.Sin(i * 0.3f))));
        // The second and third points are the same, so the line has a segment without length,
        // which has no direction of its own.
        Line(scene, 0.5f, "#FF5A4F80", [new(-8, -3), new(-5, -1), new(-5, -1), new(-2, -3), new(-2, -4)]);

        for (var i = 0; i < 3; i++)
        {
            var star = Stage.Show(scene, Samples.Star(), 0, 0, 0.8f);
            star.Node.Add<Circling>().Radius = 1.2f + i;
            var trail = star.Node.Add<Trail>();
            trail.Colour = Colour.Parse("#FFB52E");
            // Puts the trail behind its star.
            trail.Order = -1;
        }
        var runner = Stage.Show(scene, Samples.Blob(), 0, -3.5f);
        runner.Node.Add<AfterImages>();
        runner.Node.Add<Running>();
    }

    private static void Line(Scene scene, float width, string colour, IEnumerable<Vector2> points)
    {
        var line = scene.Add("Line").Add<Line>();
        line.Width = width;
        line.Colour = Colour.Parse(colour);
        line.SetPoints([.. points]);
    }

    private sealed class Circling : Component
    {
        public float Radius { get; set; }

        protected override void OnFrame()
        {
            // Dividing by the radius gives all the stars the same speed of 5 along their circles:
            // a lap takes about 1.5 at radius 1.2 and about 4 at radius 3.2.
            var (sine, cosine) = MathF.SinCos((float)Clock.Now * 5 / Radius);
            Node.LocalPosition = new Vector3(5 + cosine * Radius, 1 + sine * Radius, 0);
        }
    }

    private sealed class Running : Component
    {
        /// <summary>
        /// Runs from 0 to 9 at a speed of 6 and then jumps back, every 1.5 of clock time.
        /// </summary>
        protected override void OnFrame() => Node.LocalPosition = new Vector3((float)(Clock.Now * 6 % 9), -3.5f, 0);
    }
}
