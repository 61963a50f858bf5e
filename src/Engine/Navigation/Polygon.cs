/*
 * Tells whether points and straight ways lie inside or outside a closed outline, and finds the
 * nearest place on its edges. The constructor copies the points and works out their bounds and
 * direction once; nothing changes afterwards. Edge i runs from point i to the next, and the last
 * edge leads back to the first point. IsOn joins Contains and Nearest to forgive small errors, and
 * IsFree relies on it for each piece of a way.
 */
using System.Numerics;
using Vexa.Engine.Drawing;

namespace Vexa.Engine;

/// <summary>A closed outline; its points may go round either way.</summary>
internal sealed class Polygon
{
    /// <summary>Whoever is no deeper than this beyond an edge counts as standing on it.</summary>
    public const float Slack = 0.005f;

    private readonly Vector2[] points;
    private readonly Rect bounds;
    private readonly bool isClockwise;

    /// <summary>
    /// Needs at least one point, since the first one starts the bounds.
    /// </summary>
    public Polygon(ReadOnlySpan<Vector2> outline)
    {
        points = outline.ToArray();
        var (min, max) = (points[0], points[0]);
        var area = 0f;
        for (var i = 0; i < points.Length; i++)
        {
            (min, max) = (Vector2.Min(min, points[i]), Vector2.Max(max, points[i]));
            // Adds up twice the signed area, as triangles that fan out from the first point. With
            // Y upwards, (0,0), (0,1), (1,1) gives -1, which is clockwise.
            area += Cross(points[i] - points[0], points[(i + 1) % points.Length] - points[0]);
        }
        bounds = new Rect(min, max).Grow(Slack);
        isClockwise = area < 0;
    }

    public int Count => points.Length;

    public bool Contains(Vector2 point)
    {
        if (!bounds.Contains(point))
            return false;
        var inside = false;
        for (int i = 0, j = points.Length - 1; i < points.Length; j = i++)
        {
            var (a, b) = (points[i], points[j]);
            // Counts the edges that a line to the right crosses; an odd count means inside.
            // Comparing with > on both ends counts a shared corner once and skips level edges, so
            // the division is never by zero.
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X)
                inside = !inside;
        }
        return inside;
    }

    /// <summary>Inside or outside as asked, or at least close to the edge.</summary>
    public bool IsOn(Vector2 point, bool inside) =>
        Contains(point) == inside || Vector2.DistanceSquared(Nearest(point), point) <= Slack * Slack;

    /// <summary>The point of the edges that is nearest.</summary>
    public Vector2 Nearest(Vector2 point)
    {
        var (best, distance) = (points[0], float.PositiveInfinity);
        for (var i = 0; i < points.Length; i++)
        {
            var candidate = NearestOnEdge(i, point);
            var away = Vector2.DistanceSquared(candidate, point);
            if (away < distance)
                (best, distance) = (candidate, away);
        }
        return best;
    }

    public Vector2 NearestOnEdge(int edge, Vector2 point)
    {
        var from = points[edge];
        var way = points[(edge + 1) % points.Length] - from;
        var length = way.LengthSquared();
        // An edge without length would divide by zero. The clamp keeps the result on the edge:
        // from (0,0) to (4,0), the point (6,3) gives 24 / 16 = 1.5, cut to 1, hence (4,0).
        return length == 0 ? from : from + way * Math.Clamp(Vector2.Dot(point - from, way) / length, 0, 1);
    }

    /// <summary>A point a little way off a corner, to the outside or the inside; none where the other side bulges.</summary>
    public Vector2? BesideCorner(int corner, float distance, bool outside)
    {
        var point = points[corner];
        var arriving = Vector2.Normalize(point - points[(corner + points.Length - 1) % points.Length]);
        var leaving = Vector2.Normalize(points[(corner + 1) % points.Length] - point);
        // A corner bulges when it turns the same way as the whole outline.
        var isBulge = Cross(arriving, leaving) < 0 == isClockwise;
        // A repeated point gives NaN and a straight run has no corner, so neither yields a place.
        if (isBulge != outside || float.IsNaN(arriving.X + leaving.X) || arriving == leaving)
            return null;
        // This direction points away from the tip: outwards at a bulge, inwards at a dent.
        return point + Vector2.Normalize(arriving - leaving) * distance;
    }

    /// <summary>Whether the straight way between two points stays outside, or inside, all along.</summary>
    public bool IsFree(Vector2 from, Vector2 to, bool inside)
    {
        if (!inside && !new Rect(Vector2.Min(from, to), Vector2.Max(from, to)).Grow(Slack).Overlaps(bounds))
            return true;
        Span<float> cuts = stackalloc float[points.Length + 2];
        var count = 0;
        cuts[count++] = 0;
        cuts[count++] = 1;
        var way = to - from;
        for (var i = 0; i < points.Length; i++)
        {
            var edge = points[(i + 1) % points.Length] - points[i];
            var slope = Cross(way, edge);
            // Parallel edges give no cut; where the way runs along one, its neighbours' ends do.
            if (slope == 0)
                continue;
            var offset = points[i] - from;
            var (alongWay, alongEdge) = (Cross(offset, edge) / slope, Cross(offset, way) / slope);
            if (alongWay is > 0 and < 1 && alongEdge is >= 0 and <= 1)
                cuts[count++] = alongWay;
        }
        cuts = cuts[..count];
        cuts.Sort();
        for (var i = 1; i < count; i++)
        {
            // No edge is crossed between two neighbouring cuts, so the middle speaks for the whole
            // piece. Over a square from 0 to 2, the way from (-1,1) to (3,1) has cuts 0, 0.25,
            // 0.75 and 1; the middle at 0.5 is inside.
            if (!IsOn(from + way * ((cuts[i - 1] + cuts[i]) / 2), inside))
                return false;
        }
        return true;
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
