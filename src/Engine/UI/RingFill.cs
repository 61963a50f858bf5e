using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine.UI;

/// <summary>Shows a picture as far as a hand has swept round its middle.</summary>
internal static class RingFill
{
    public static void Build(Geometry geometry, Sprite? sprite, in Rect area, FillStart start, bool clockwise, float amount)
    {
        if (amount <= 0)
            return;
        // Turns count clockwise from the top; between two corners the edge is straight.
        var from = start switch { FillStart.Top => 0f, FillStart.Right => 0.25f, FillStart.Bottom => 0.5f, _ => 0.75f };
        var direction = clockwise ? 1 : -1;
        var former = EdgeAt(from);
        for (var done = 0f; done < amount;)
        {
            var next = MathF.Min(NextCorner(done), amount);
            var point = EdgeAt(from + direction * next);
            AddWedge(geometry, sprite, area, former, point);
            (former, done) = (point, next);
        }
    }

    /// <summary>Hands that start at the middle of an edge meet a corner after an eighth, then after every quarter.</summary>
    private static float NextCorner(float done) => MathF.Floor((done + 0.125f + 1e-5f) * 4) / 4 + 0.125f;

    /// <summary>Where the hand meets the edge of the unit square.</summary>
    private static Vector2 EdgeAt(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        var reach = 0.5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
        return new Vector2(0.5f + sin * reach, 0.5f + cos * reach);
    }

    private static void AddWedge(Geometry geometry, Sprite? sprite, in Rect area, Vector2 from, Vector2 to)
    {
        var middle = new Vector2(0.5f);
        var corners = new Corners(PlaceOf(area, middle), PlaceOf(area, from), PlaceOf(area, to), PlaceOf(area, to));
        var region = sprite is null ? default : new Corners(
            Pieces.PointOf(sprite, middle), Pieces.PointOf(sprite, from), Pieces.PointOf(sprite, to), Pieces.PointOf(sprite, to));
        geometry.Add(corners, region, sprite?.Texture, Colour.White);
    }

    private static Vector2 PlaceOf(in Rect area, Vector2 share) => area.Min + area.Size * share;
}
