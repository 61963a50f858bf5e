using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>The ground of a battle: keeps tiles under the hero, and knows where the map ends and what blocks the way.</summary>
public sealed partial class MapComponent : Component
{
    private const int CornersABox = 4;
    private const float FarAway = 100_000;

    [NotCopied] private Box boxCollider = null!;
    [NotCopied] private AABB? bounds;
    [NotCopied] private List<PathfindInBoxsVectorsStruct> pathfindInBoxsVectorList = [];
    private Vector2 boundSize;
    private Vector2 boundOffset;

    [Setting] public MapType mapType { get; set; }

    /// <summary>Half of what the camera shows from bottom to top.</summary>
    [Setting("designSize")] public float DesignSize { get; set; } = 8;

    /// <summary>The light in which trees and rocks stand.</summary>
    [Setting] public Colour Light { get; set; } = Colour.White;

    /// <summary>The box in which camera and units stay.</summary>
    public AABB Bounds => bounds!;

    public Vector2 BoundSize => boundSize;

    /// <summary>From <see cref="Position"/> to the middle of the bounds.</summary>
    public Vector2 BoundOffset => boundOffset;

    /// <summary>One outline of walkable ground for each of the map's areas.</summary>
    public List<Vector2[]> PathFindingOutVectors { get; private set; } = [];

    /// <summary>The corners of all that blocks the way, four after four.</summary>
    public Vector2[] PathfindInBoxsVectors { get; private set; } = [];

    /// <summary>Whether a point lies outside the map.</summary>
    public bool OutOfBounds(float x, float y) => mapType switch
    {
        MapType.Pathfinding => !PathFindingManager.Instance.IsPointOnNavMesh(new Vector2(x, y)),
        MapType.SliceUpDown => IsBeside(x),
        MapType.Fixed => IsBeside(x) || y < Bounds.Min.Y || y > Bounds.Max.Y,
        _ => false,
    };

    /// <summary>Adds something that blocks the way, or changes or removes what has its id.</summary>
    public void AddOrRemovePathfindInBoxsVectorBox(PathfindInBoxsVectorsStruct value, bool isInsert)
    {
        var known = pathfindInBoxsVectorList.FindIndex(box => box.id == value.id);
        if (!isInsert && known >= 0)
            pathfindInBoxsVectorList.RemoveAt(known);
        else if (isInsert && known >= 0)
            pathfindInBoxsVectorList[known] = value;
        else if (isInsert)
            pathfindInBoxsVectorList.Add(value);
        PathfindInBoxsVectors = [.. pathfindInBoxsVectorList.SelectMany(static box => box.point.Take(CornersABox))];
    }

    protected override void OnCreated()
    {
        boxCollider = Get<Box>()!;
        ReadPaths();
        Node.GetOrAdd<SortGroup>().Order = -1;
        if (!Node.Find(Ground).Exists())
            Create();
        InitTransform();
        bounds = AABB.New(boundSize / 2, mapPosition + boundOffset);
        boxCollider.On = false;
    }

    protected override void OnDestroyed()
    {
        bounds?.Release();
        bounds = null;
    }

    private bool IsBeside(float x) => x < Bounds.Min.X || x > Bounds.Max.X;

    private void ReadPaths()
    {
        PathFindingOutVectors = mapType switch
        {
            MapType.Fixed => [Outline(boxCollider.WorldCorners)],
            MapType.Pathfinding => [.. PathsBelow("OutPath")],
            _ => [[new(FarAway, FarAway), new(FarAway, -FarAway), new(-FarAway, -FarAway), new(-FarAway, FarAway)]],
        };
        if (mapType != MapType.Pathfinding)
            return;
        foreach (var (id, path) in PathsBelow("InPath").Index())
            AddOrRemovePathfindInBoxsVectorBox(new PathfindInBoxsVectorsStruct(path, id), isInsert: true);
    }

    private static Vector2[] Outline(in Corners box) => [box.BottomLeft, box.TopLeft, box.TopRight, box.BottomRight];

    private IEnumerable<Vector2[]> PathsBelow(string name)
    {
        var parent = Node.Find(name);
        return !parent.Exists() ? [] : parent.GetAll<PathShape>()
            .Select(static path => path.Points.Select(point => point + path.Node.Position.AsVector2()).ToArray());
    }
}
