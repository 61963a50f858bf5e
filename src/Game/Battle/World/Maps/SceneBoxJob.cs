using Common;
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Brings bodies back to where one can walk.</summary>
public struct SceneBoxJob : IEntityJob
{
    private const int CornersOfBlock = 4;
    private const float Gap = 0.001f;

    public Pool<TransformComponent> Transforms;
    public Pool<MapLimitCompoenet> Limits;

    /// <summary>Outline of the walkable area.</summary>
    public Vector2[] vectorsDt;

    /// <summary>What blocks the way inside it, four corners each.</summary>
    public Vector2[] vectorsInDt;

    public readonly void Execute(int entity)
    {
        ref var position = ref Transforms.Get(entity).position;
        ref var limit = ref Limits.Get(entity);
        if (limit.last is { } last)
            position = Walk(last, position);
        position = Nearest(position, vectorsDt, vectorsInDt);
        limit.last = position;
    }

    /// <summary>The point itself, or the nearest one on the outline; then out of the first block that it lies in.</summary>
    public static Vector2 Nearest(Vector2 point, Vector2[] outline, Vector2[] blocks)
    {
        if (!CommonFun.IsPointInPolygon2(point, outline, outline.Length, 0))
            point = CommonFun.MovePointToPolygon(point, outline);
        for (var block = 0; block + CornersOfBlock <= blocks.Length; block += CornersOfBlock)
        {
            var free = CommonFun.MovePointToOutsidePolygon(point, blocks, CornersOfBlock, block, out var wasInside);
            if (wasInside)
                return free;
        }
        return point;
    }

    /// <summary>
    /// Lets a step slide along the blocks in its way. Where two of them meet, the nearest way out of one leads into the other, and
    /// bodies would slip through; so the step stops at a side that it has crossed. A second round is for corners.
    /// </summary>
    private readonly Vector2 Walk(Vector2 from, Vector2 to)
    {
        for (var round = 0; round < 2; round++)
        {
            for (var block = BlockAt(to); block >= 0; block = BlockAt(to, block + CornersOfBlock))
                to = StopAtSide(vectorsInDt.AsSpan(block, CornersOfBlock), from, to);
        }
        return to;
    }

    /// <summary>A block that holds the point, from one on; -1 when it is free.</summary>
    private readonly int BlockAt(Vector2 point, int start = 0)
    {
        for (var block = start; block + CornersOfBlock <= vectorsInDt.Length; block += CornersOfBlock)
        {
            if (CommonFun.IsPointInPolygon2(point, vectorsInDt, CornersOfBlock, block))
                return block;
        }
        return -1;
    }

    /// <summary>Of the sides crossed the last one counts, but one that leads into the open goes first. A step that began inside goes on.</summary>
    private readonly Vector2 StopAtSide(ReadOnlySpan<Vector2> block, Vector2 from, Vector2 to)
    {
        var middle = (block[0] + block[2]) / 2;
        var (best, stopped) = (-1f, to);
        for (var i = 0; i < block.Length; i++)
        {
            var side = block[(i + 1) % block.Length] - block[i];
            var outward = MathCommonFunction.Normalize(new Vector2(side.Y, -side.X));
            if (Vector2.Dot(outward, middle - block[i]) > 0)
                outward = -outward;
            var (before, now) = (Vector2.Dot(outward, from - block[i]), Vector2.Dot(outward, to - block[i]));
            if (before < 0 || now >= 0)
                continue;
            var exit = to + outward * (Gap - now);
            var rank = before / (before - now) + (BlockAt(exit) < 0 ? 1 : 0);
            if (rank > best)
                (best, stopped) = (rank, exit);
        }
        return stopped;
    }
}
