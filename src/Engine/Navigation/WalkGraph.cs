using System.Numerics;

namespace Vexa.Engine;

/// <summary>
/// Where one can walk on a map, and how to get there: inside an outline and outside of what blocks. The one shown last
/// serves the scene.
/// </summary>
public sealed class WalkGraph : Component
{
    [NotCopied] private WalkMap? map;

    /// <summary>Without one, the whole plane can be walked on.</summary>
    [Setting] public PathShape? Outline { get; set; }

    /// <summary>Nodes whose shapes and boxes, and those below them, cannot be walked on.</summary>
    [Setting] public List<Node> Blocked { get; private set; } = [];

    private WalkMap Map => map ??= new WalkMap(Outline.Exists() ? PointsOf(Outline) : [], BlocksOf(Blocked));

    /// <summary>The graph in use; none when no map has one.</summary>
    public static WalkGraph? Of(Scene scene) => scene.System<WalkGraphs>().Current;

    /// <summary>Takes other shapes from now on, also while somebody walks. Points are places in the world.</summary>
    public void Replace(ReadOnlySpan<Vector2> outline, IEnumerable<Vector2[]> blocks)
    {
        map = new WalkMap(outline, blocks);
        Scene.System<WalkGraphs>().Version++;
    }

    public bool IsWalkable(Vector2 point) => Map.IsWalkable(point);

    /// <summary>The nearest place where one can stand, or one close to it where blocks overlap; none when one can walk nowhere.</summary>
    public Vector2? Nearest(Vector2 point) => Map.Nearest(point);

    /// <summary>
    /// Fills in the corners of the shortest way and its end, which is the walkable place nearest to the goal. False, and no
    /// points, when no way leads there.
    /// </summary>
    public bool FindPath(Vector2 from, Vector2 to, List<Vector2> path) => Map.FindPath(from, to, path);

    /// <summary>Has a worker find the way; no points when there is none.</summary>
    public Answer<Vector2[]> AskPath(Vector2 from, Vector2 to, Action<Vector2[]?>? then = null, SceneObject? owner = null)
    {
        var present = Map;
        return Scene.Answers.Ask(() =>
        {
            var path = new List<Vector2>();
            present.FindPath(from, to, path);
            return path.ToArray();
        }, then, owner);
    }

    protected override void OnShown() => Scene.System<WalkGraphs>().Add(this);

    protected override void OnHidden() => Scene.System<WalkGraphs>().Remove(this);

    private static Vector2[] PointsOf(PathShape shape) => [.. shape.Points.Select(shape.Node.ToWorld)];

    private static IEnumerable<Vector2[]> BlocksOf(List<Node> nodes) => nodes.Where(static node => node.Exists())
        .SelectMany(static node => node.GetAll<PathShape>().Select(PointsOf).Concat(node.GetAll<BoxShape>().Select(static box =>
        {
            var corners = box.WorldCorners;
            return new[] { corners.BottomLeft, corners.TopLeft, corners.TopRight, corners.BottomRight };
        })));
}

/// <summary>Knows which graph was shown last.</summary>
internal sealed class WalkGraphs : SceneSystem
{
    private readonly List<WalkGraph> shown = [];

    public WalkGraph? Current => shown.Count > 0 ? shown[^1] : null;

    /// <summary>Rises whenever ways may lead elsewhere.</summary>
    public int Version { get; set; }

    public void Add(WalkGraph graph)
    {
        shown.Add(graph);
        Version++;
    }

    public void Remove(WalkGraph graph)
    {
        shown.Remove(graph);
        Version++;
    }
}
