namespace Vexa.Game.Battle;

/// <summary>Where one can walk on the map, and ways that lead there.</summary>
public sealed class PathFindingManager : VexaSingleton<PathFindingManager>
{
    /// <summary>Outline of the walkable area; without one, bodies stay where they are.</summary>
    public Vector2[] pathVectors { get; private set; } = [];

    /// <summary>What blocks the way inside it, four corners each.</summary>
    public Vector2[] pathInVectors { get; private set; } = [];

    public void RefreshMapBoxVectors(IEnumerable<Vector2>? points) => pathVectors = [.. points ?? []];

    public void RefreshMapInBoxVectors(IEnumerable<Vector2>? points) => pathInVectors = [.. points ?? []];

    /// <summary>Asks for a way. The answer comes in a later step: the start, the corners and the end, or nothing but the start.</summary>
    public void StartPath(Vector2 from, Vector2 to, Action<Vector2[]> callback)
    {
        if (WalkGraph.Of(GameRun.Scene) is { } graph)
            graph.AskPath(from, to, path => callback([from, .. path ?? []]));
    }

    public bool IsPointOnNavMesh(Vector2 point) => WalkGraph.Of(GameRun.Scene) is { } graph && graph.IsWalkable(point);

    /// <summary>The point itself, or where a body there would be moved to.</summary>
    public Vector2 GetNearestPointOnNavMesh(Vector2 point) => SceneBoxJob.Nearest(point, pathVectors, pathInVectors);
}
