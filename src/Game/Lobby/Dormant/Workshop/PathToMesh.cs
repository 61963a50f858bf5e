namespace Vexa.Game.Lobby;

/// <summary>Fills the area inside a path with triangles.</summary>
public static class PathToMesh
{
    public static Vector3[] ConvertToVector3Array(IReadOnlyList<Vector2> points) => [.. points.Select(static point => new Vector3(point, 0))];

    /// <summary>Where each point lies in the picture that covers the whole area.</summary>
    public static Vector2[] GenerateUVs(IReadOnlyList<Vector2> points)
    {
        var least = points.Aggregate(Vector2.Min);
        var size = points.Aggregate(Vector2.Max) - least;
        return [.. points.Select(point => (point - least) / size)];
    }

    /// <summary>Three indexes a triangle; the back has them the other way round.</summary>
    public static int[] Triangulate(IReadOnlyList<Vector2> points, bool renderFront = true)
    {
        var left = Enumerable.Range(0, points.Count).ToList();
        if (AreaOf(points) < 0)
            left.Reverse();
        var triangles = new List<int>();
        while (left.Count > 2)
        {
            var ear = Enumerable.Range(0, left.Count).FirstOrDefault(place => IsEar(points, left, place), -1);
            // A path that crosses itself has no more ears.
            if (ear < 0)
                break;
            var (before, corner, after) = Around(left, ear);
            triangles.AddRange(renderFront ? [before, corner, after] : [after, corner, before]);
            left.RemoveAt(ear);
        }
        return [.. triangles];
    }

    private static float AreaOf(IReadOnlyList<Vector2> points) =>
        points.Select((point, i) => Vector2.Cross(point, points[(i + 1) % points.Count])).Sum() / 2;

    private static (int Before, int Corner, int After) Around(List<int> left, int place) =>
        (left[(place + left.Count - 1) % left.Count], left[place], left[(place + 1) % left.Count]);

    /// <summary>Whether a corner can be cut off: it points outwards, and no other point lies in its triangle. A path may end where it began.</summary>
    private static bool IsEar(IReadOnlyList<Vector2> points, List<int> left, int place)
    {
        var (before, corner, after) = Around(left, place);
        var (a, b, c) = (points[before], points[corner], points[after]);
        if (Vector2.Cross(b - a, c - b) <= 0)
            return false;
        return left.TrueForAll(other => points[other] == a || points[other] == b || points[other] == c || !IsInside(points[other]));

        bool IsInside(Vector2 point) =>
            Vector2.Cross(b - a, point - a) >= 0 && Vector2.Cross(c - b, point - b) >= 0 && Vector2.Cross(a - c, point - c) >= 0;
    }
}
