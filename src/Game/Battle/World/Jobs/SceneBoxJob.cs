using System.Numerics;
using Common;
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Brings bodies back to where one can walk.</summary>
public struct SceneBoxJob : IEntityJob
{
    private const int CornersOfBlock = 4;

    public Pool<TransformComponent> Transforms;

    /// <summary>Outline of the walkable area.</summary>
    public Vector2[] vectorsDt;

    /// <summary>What blocks the way inside it, four corners each.</summary>
    public Vector2[] vectorsInDt;

    public readonly void Execute(int entity)
    {
        ref var position = ref Transforms.Get(entity).position;
        position = Nearest(position, vectorsDt, vectorsInDt);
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
}
