/*
 * Tests points against polygons and moves them to or just over the outline, in two dimensions. A
 * polygon is a run of vertices in a buffer, closed by an edge from the last back to the first. The
 * moving methods go through the edges, take the closest point on each and keep the nearest; the
 * outward push also uses the inside test to find which side of an edge is out.
 */
using System.Numerics;

namespace Common;

public static partial class CommonFun
{
    /// <summary>Whether a point lies in the polygon that a stretch of the buffer makes.</summary>
    public static bool IsPointInPolygon2(Vector2 point, ReadOnlySpan<Vector2> vertices, int vectorCount, int vectorOffset)
    {
        if (vectorCount < 1 || vertices.IsEmpty)
            return false;
        var isInside = false;
        // Offset and count must lie within the buffer, or Slice throws.
        var polygon = vertices.Slice(vectorOffset, vectorCount);
        for (var i = 0; i < polygon.Length; i++)
        {
            var (from, to) = (polygon[i], polygon[(i + 1) % polygon.Length]);
            // Counts edges crossed by a ray towards +x; an odd number means inside. In the square
            // from (0,0) to (2,2), point (1,1) crosses only the right edge. A level edge fails the
            // first comparison, so the division never meets zero.
            if (point.Y < to.Y != point.Y < from.Y
                && point.X < from.X + (point.Y - from.Y) / (to.Y - from.Y) * (to.X - from.X))
                isInside = !isInside;
        }
        return isInside;
    }

    public static bool IsPointInPolygon(Vector2 point, ReadOnlySpan<Vector2> vertices, int vectorCount, int vectorOffset) =>
        IsPointInPolygon2(point, vertices, vectorCount, vectorOffset);

    public static Vector2 GetClosestPointOnSegment(Vector2 point, Vector2 start, Vector2 end)
    {
        // An edge without length would divide zero by zero below.
        if (start == end)
            return start;
        var way = end - start;
        return start + way * Math.Clamp(Vector2.Dot(point - start, way) / way.LengthSquared(), 0, 1);
    }

    /// <summary>The nearest point of a polygon's outline.</summary>
    public static Vector2 MovePointToPolygon(Vector2 point, ReadOnlySpan<Vector2> vertices) =>
        MovePointToPolygon(point, vertices, vertices.Length);

    /// <summary>The same for the polygon that the buffer's first vertices make.</summary>
    public static Vector2 MovePointToPolygon(Vector2 point, ReadOnlySpan<Vector2> vertices, int vectorCount)
    {
        // With a count of zero the point comes back unchanged.
        var best = point;
        var bestDistance = float.MaxValue;
        for (var i = 0; i < vectorCount; i++)
        {
            var near = GetClosestPointOnSegment(point, vertices[i], vertices[(i + 1) % vectorCount]);
            var distance = Vector2.DistanceSquared(near, point);
            if (distance < bestDistance)
                (best, bestDistance) = (near, distance);
        }
        return best;
    }

    /// <summary>Pushes a point that lies inside just over the nearest edge; the state tells whether it was inside.</summary>
    public static Vector2 MovePointToOutsidePolygon(Vector2 point, ReadOnlySpan<Vector2> vertices, int vectorCount, int vectorOffset, out bool state)
    {
        state = IsPointInPolygon2(point, vertices, vectorCount, vectorOffset);
        if (!state)
            return point;
        var (best, outward, bestDistance) = (point, Vector2.Zero, float.MaxValue);
        for (var i = 0; i < vectorCount; i++)
        {
            var start = vertices[vectorOffset + i];
            var end = vertices[vectorOffset + (i + 1) % vectorCount];
            var near = GetClosestPointOnSegment(point, start, end);
            var distance = Vector2.Distance(near, point);
            // Of equally near edges the first one wins.
            if (distance >= bestDistance)
                continue;
            var along = Normalize(end - start);
            var left = new Vector2(-along.Y, along.X);
            // Probes a small step to the left of the edge, so the vertices may run in either
            // direction.
            var isLeftInside = IsPointInPolygon2(near + 0.001f * left, vertices, vectorCount, vectorOffset);
            (best, outward, bestDistance) = (near, isLeftInside ? -left : left, distance);
        }
        // Goes past the edge by a tenth of the depth, at least 0.001: a point 0.5 deep lands 0.05
        // outside.
        return best + outward * Math.Max(0.1f * bestDistance, 0.001f);
    }

    /// <summary>
    /// A way of almost no length becomes zero instead of NaN, so callers that add it to a point
    /// stay where they are.
    /// </summary>
    private static Vector2 Normalize(Vector2 way)
    {
        var length = way.Length();
        return length > 1e-5f ? way / length : Vector2.Zero;
    }

    private static Vector3 Normalize(Vector3 way)
    {
        var length = way.Length();
        return length > 1e-5f ? way / length : Vector3.Zero;
    }
}
