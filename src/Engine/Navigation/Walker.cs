/*
 * Walks a node along a list of points. Setting the destination searches for the path at once;
 * OnFrame then moves the node by one clock step, slowing down near the end. The path, the index of
 * the next point and the graph version belong together: FindPath renews them, and when the version
 * differs from the scene's, a walker still under way searches again from where it stands.
 */
using System.Numerics;

namespace Vexa.Engine;

/// <summary>Moves its node to a destination on the scene's walkable ground, without turning it.</summary>
public sealed class Walker : Component
{
    private const float SlowDownDistance = 0.6f;
    private const float PointReached = 0.1f;
    private const float EndReached = 0.05f;

    [NotCopied] private readonly List<Vector2> path = [];
    [NotCopied] private Vector2? destination;
    [NotCopied] private int next;
    [NotCopied] private int version;

    /// <summary>World units a second.</summary>
    [Setting] public float TopSpeed { get; set; } = 4.5f;

    /// <summary>Stands still, but keeps its destination.</summary>
    public bool IsStopped { get; set; }

    /// <summary>Where to; it may change at any time. None ends the walk.</summary>
    public Vector2? Destination
    {
        get => destination;
        set
        {
            destination = value;
            FindPath();
        }
    }

    /// <summary>The way left to go, round all corners.</summary>
    public float DistanceLeft
    {
        get
        {
            var (left, place) = (0f, Place);
            for (var i = next; i < path.Count; i++)
            {
                left += Vector2.Distance(place, path[i]);
                place = path[i];
            }
            return left;
        }
    }

    /// <summary>At its destination, or without one.</summary>
    public bool HasArrived => next >= path.Count;

    private Vector2 Place
    {
        get => Node.Position.AsVector2();
        set => Node.Position = new Vector3(value, Node.Position.Z);
    }

    protected override void OnFrame()
    {
        if (IsStopped || HasArrived)
            return;
        if (version != Scene.System<WalkGraphs>().Version)
            FindPath();
        var left = DistanceLeft;
        // Full speed until 0.6 units are left, then the square root of the share: with 0.15 left
        // it is half, 2.25 at the default top speed.
        var speed = TopSpeed * MathF.Sqrt(Math.Min(1, left / SlowDownDistance));
        var (way, place) = (speed * Clock.Step, Place);
        while (way > 0 && next < path.Count)
        {
            var distance = Vector2.Distance(place, path[next]);
            // A step that falls short uses up the way; one that reaches the point carries the rest
            // on to the next, so corners cost no time.
            if (distance > way)
            {
                place += (path[next] - place) * (way / distance);
                distance -= way;
                way = 0;
            }
            else
            {
                place = path[next];
                way -= distance;
                distance = 0;
            }
            // Corners count as reached from 0.1 away, the last point only from 0.05.
            if (distance <= (next == path.Count - 1 ? EndReached : PointReached))
                next++;
        }
        Place = place;
    }

    protected internal override void OnReset() => Destination = null;

    private void FindPath()
    {
        path.Clear();
        next = 0;
        // The path stays empty here, which counts as arrived and ends the walk.
        if (destination is not { } goal)
            return;
        version = Scene.System<WalkGraphs>().Version;
        if (WalkGraph.Of(Scene) is { } graph)
            graph.FindPath(Place, goal, path);
        else
            path.Add(goal);
    }
}
