/*
 * Finds shortest ways on a plane bounded by an outline and interrupted by blocks. The constructor
 * sets a bending point beside each corner that a way could hug, drops those that are not walkable,
 * and links all pairs that see each other. FindPath moves both ends to walkable places, tries the
 * straight line, and otherwise has FindWayRound search the links. Queries write only to their own
 * variables and the caller's list.
 */
using System.Numerics;

namespace Vexa.Engine;

/// <summary>
/// Where one can walk, and the corners round which all shortest ways bend. Never changes, so workers may use it.
/// </summary>
internal sealed class WalkMap
{
    /// <summary>How wide ways bend round corners.</summary>
    private const float Berth = 0.12f;

    /// <summary>
    /// Null means that the plane has no outer bound.
    /// </summary>
    private readonly Polygon? outline;
    private readonly Polygon[] blocks;
    private readonly Vector2[] corners;
    /// <summary>
    /// Has the same index as corners: for each corner, those in sight and how far they are.
    /// </summary>
    private readonly List<(int Corner, float Distance)>[] ways;

    public WalkMap(ReadOnlySpan<Vector2> outline, IEnumerable<Vector2[]> blocks)
    {
        // Fewer than three points enclose nothing: such an outline sets no bound, and such a block
        // is left out.
        this.outline = outline.Length >= 3 ? new Polygon(outline) : null;
        this.blocks = [.. blocks.Where(static block => block.Length >= 3).Select(static block => new Polygon(block))];
        // Ways bend at dents of the outline and at bulges of blocks. IsWalkable reads the outline
        // and the blocks, so both must be set before this line.
        corners = [.. CornersOf(this.outline, outside: false).Concat(this.blocks.SelectMany(static block => CornersOf(block, outside: true))).Where(IsWalkable)];
        ways = [.. corners.Select(static _ => new List<(int, float)>())];
        for (var i = 0; i < corners.Length; i++)
        {
            // Sight works both ways, so each pair is tested once and entered twice. The work grows
            // with the square of the corners: 100 of them take 4950 tests.
            for (var j = 0; j < i; j++)
            {
                if (!IsFree(corners[i], corners[j]))
                    continue;
                var distance = Vector2.Distance(corners[i], corners[j]);
                ways[i].Add((j, distance));
                ways[j].Add((i, distance));
            }
        }
    }

    public bool IsWalkable(Vector2 point)
    {
        if (outline is not null && !outline.IsOn(point, inside: true))
            return false;
        foreach (var block in blocks)
        {
            if (!block.IsOn(point, inside: false))
                return false;
        }
        return true;
    }

    /// <summary>The walkable point that is nearest, or one close to it where blocks overlap; none when one can walk nowhere.</summary>
    public Vector2? Nearest(Vector2 point)
    {
        if (IsWalkable(point))
            return point;
        var (best, distance) = (default(Vector2?), float.PositiveInfinity);
        if (outline is not null)
            Consider(outline);
        foreach (var block in blocks)
            Consider(block);
        // Where blocks overlap, the nearest place on one's edge may lie within another. The
        // bending points are known to be walkable and step in then.
        foreach (var corner in corners)
            Try(corner);
        return best;

        void Consider(Polygon polygon)
        {
            for (var i = 0; i < polygon.Count; i++)
                Try(polygon.NearestOnEdge(i, point));
        }

        void Try(Vector2 candidate)
        {
            var away = Vector2.DistanceSquared(candidate, point);
            // The distance is compared first, as it costs far less than the test against all
            // polygons.
            if (away < distance && IsWalkable(candidate))
                (best, distance) = (candidate, away);
        }
    }

    /// <summary>Fills in the points of the shortest way, without its start; none when there is no way.</summary>
    public bool FindPath(Vector2 from, Vector2 to, List<Vector2> path)
    {
        path.Clear();
        if (Nearest(from) is not { } start || Nearest(to) is not { } end)
            return false;
        // The search runs only if the straight line is blocked. It adds the corners in order, so
        // the end has to follow; when it fails, it adds nothing and the path stays empty.
        if (!IsFree(start, end) && !FindWayRound(start, end, path))
            return false;
        path.Add(end);
        return true;
    }

    private static IEnumerable<Vector2> CornersOf(Polygon? polygon, bool outside)
    {
        for (var i = 0; i < (polygon?.Count ?? 0); i++)
        {
            if (polygon!.BesideCorner(i, Berth, outside) is { } corner)
                yield return corner;
        }
    }

    /// <summary>
    /// An A* search over the corners. The end is no part of the links, so each corner taken from
    /// the queue is checked for sight of it. The path must come in empty, because the whole list is
    /// reversed.
    /// </summary>
    private bool FindWayRound(Vector2 start, Vector2 end, List<Vector2> path)
    {
        var lengths = new float[corners.Length];
        var former = new int[corners.Length];
        var open = new PriorityQueue<int, float>();
        Array.Fill(lengths, float.PositiveInfinity);
        for (var i = 0; i < corners.Length; i++)
        {
            if (IsFree(start, corners[i]))
                Reach(i, -1, Vector2.Distance(start, corners[i]));
        }
        var (last, total) = (-1, float.PositiveInfinity);
        // The priority is the way so far plus the straight line to the end, which no real way
        // undercuts. With a way of 6.5 found, a corner at 3 + 4 = 7 cannot better it, nor can
        // those behind it.
        while (open.TryDequeue(out var corner, out var atLeast) && atLeast < total)
        {
            var length = lengths[corner] + Vector2.Distance(corners[corner], end);
            if (length < total && IsFree(corners[corner], end))
                (last, total) = (corner, length);
            foreach (var (next, distance) in ways[corner])
                Reach(next, corner, lengths[corner] + distance);
        }
        // Walks back from the last corner to the start, marked by -1: with former[5] = 2 and
        // former[2] = -1 it adds 5 and 2, which are then turned round.
        for (var corner = last; corner >= 0; corner = former[corner])
            path.Add(corners[corner]);
        path.Reverse();
        return last >= 0;

        void Reach(int corner, int from, float length)
        {
            if (length >= lengths[corner])
                return;
            (lengths[corner], former[corner]) = (length, from);
            // A corner reached by a shorter way is queued again. Its older entry does no harm,
            // since Reach turns down lengths that are no better.
            open.Enqueue(corner, length + Vector2.Distance(corners[corner], end));
        }
    }

    private bool IsFree(Vector2 from, Vector2 to)
    {
        if (outline is not null && !outline.IsFree(from, to, inside: true))
            return false;
        foreach (var block in blocks)
        {
            if (!block.IsFree(from, to, inside: false))
                return false;
        }
        return true;
    }
}
