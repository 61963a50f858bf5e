using System.Numerics;

namespace Vexa.Engine.Drawing;

/// <summary>One place of a band: where it runs, how wide and in which colour.</summary>
internal readonly record struct BandPoint(Vector2 Place, float Width, Colour Colour);

/// <summary>
/// Draws a band through points of the world, with joints that fit and edges that are soft for a pixel. One that ends where it
/// began is joined there too.
/// </summary>
internal static class Band
{
    private const float LongestJoint = 2;

    public static void Draw(in DrawContext context, ReadOnlySpan<BandPoint> points, in Effects effects)
    {
        if (points.Length < 2)
            return;
        var quad = context.NewQuad();
        quad.Effects = effects;
        var soft = context.PixelSize;
        var before = SideAt(points, 0);
        for (var i = 1; i < points.Length; i++)
        {
            var now = SideAt(points, i);
            var (from, to) = (points[i - 1], points[i]);
            var (fromColour, toColour) = (from.Colour.Fade(context.Alpha), to.Colour.Fade(context.Alpha));
            AddStrip(context.List, ref quad, from.Place, to.Place, before, now, (-from.Width / 2, from.Width / 2), (-to.Width / 2, to.Width / 2),
                new CornerColours(fromColour, fromColour, toColour, toColour));
            var (fromGone, toGone) = (fromColour with { A = 0 }, toColour with { A = 0 });
            AddStrip(context.List, ref quad, from.Place, to.Place, before, now, (from.Width / 2, from.Width / 2 + soft), (to.Width / 2, to.Width / 2 + soft),
                new CornerColours(fromColour, fromGone, toGone, toColour));
            AddStrip(context.List, ref quad, from.Place, to.Place, before, now, (-from.Width / 2 - soft, -from.Width / 2), (-to.Width / 2 - soft, -to.Width / 2),
                new CornerColours(fromGone, fromColour, toColour, toGone));
            before = now;
        }
    }

    private static void AddStrip(
        DrawList list, ref Quad quad, Vector2 from, Vector2 to, Vector2 fromSide, Vector2 toSide,
        (float Low, float High) start, (float Low, float High) end, in CornerColours colours)
    {
        quad.Corners = new Corners(from + fromSide * start.Low, from + fromSide * start.High, to + toSide * end.High, to + toSide * end.Low);
        quad.Colour = colours;
        list.Add(quad);
    }

    /// <summary>To the left of the way, as long as it takes for the band to keep its width round the corner.</summary>
    private static Vector2 SideAt(ReadOnlySpan<BandPoint> points, int index)
    {
        var arriving = WayFrom(points, index, -1);
        var leaving = WayFrom(points, index, 1);
        if (arriving == Vector2.Zero)
            arriving = leaving;
        if (leaving == Vector2.Zero)
            leaving = arriving;
        var way = arriving + leaving;
        if (way.LengthSquared() < 1e-6f)
            way = leaving;
        if (way == Vector2.Zero)
            return Vector2.Zero;
        way = Vector2.Normalize(way);
        return new Vector2(-way.Y, way.X) * MathF.Min(1 / MathF.Max(Vector2.Dot(way, leaving), 1e-3f), LongestJoint);
    }

    /// <summary>The direction to or from the nearest point that lies elsewhere: points may stand twice in a row.</summary>
    private static Vector2 WayFrom(ReadOnlySpan<BandPoint> points, int index, int step)
    {
        if (index + step < 0 || index + step == points.Length)
            index = points[0].Place == points[^1].Place ? points.Length - 1 - index : index;
        for (var i = index + step; i >= 0 && i < points.Length; i += step)
        {
            var way = (points[i].Place - points[index].Place) * step;
            if (way.LengthSquared() > 1e-10f)
                return Vector2.Normalize(way);
        }
        return Vector2.Zero;
    }
}
