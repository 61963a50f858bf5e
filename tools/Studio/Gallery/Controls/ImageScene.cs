/*
 * Adds a graphic to a template's node that builds its own triangles instead of showing a sprite.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Studio;

internal sealed class ImageScene : ControlScene
{
    public override string Name => "images";

    protected override string Template => "Images";

    protected override void Start(Node top) => top.Find("Rings/Own")!.Add<Fan>().Colour = Colour.Parse("#46D9FF");

    /// <summary>A shape of its own: a fan whose colours run together.</summary>
    private sealed class Fan : Graphic
    {
        protected override void Build(Geometry geometry)
        {
            var middle = geometry.AddPoint(Vector2.Zero, Colour.White);
            var former = geometry.AddPoint(PointAt(0), Colour.White.WithAlpha(0.6f));
            // Six triangles share the middle point. Corner 6 lies where corner 0 does, a full turn
            // later and again at radius 80, which closes the ring.
            for (var i = 1; i <= 6; i++)
            {
                var next = geometry.AddPoint(PointAt(i), Colour.White.WithAlpha(0.6f));
                geometry.AddTriangle(middle, former, next);
                former = next;
            }
        }

        private static Vector2 PointAt(int corner)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / 6);
            // Even corners reach out to 80 and odd ones to 56, which makes a star with three
            // points.
            return new Vector2(sin, cos) * (corner % 2 == 0 ? 80 : 56);
        }
    }
}
