/*
 * Builds a bare wall entity from a transform, a rectangular collider on the Bounds layer and a
 * body, without art or unit components.
 */
namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    /// <summary>An invisible wall that stops units and bullets; takes half its size.</summary>
    public int CreateAirBounds(Vector2 position, Vector2 size)
    {
        var entity = theEcsWorld.NewEntity();
        EcsCache.TransformCache.Add(entity).position = position;
        ref var shape = ref EcsCache.ColliderCache.Add(entity);
        (shape.ColliderType, shape.Size) = (ColliderType.Rect, size);
        shape.Layer = GameCollision.GetCollisionLayer("Bounds")?.LayerIndex ?? 0;
        // No body can have a higher CollisionLevel than int.MaxValue, so none outranks the wall.
        ref var body = ref EcsCache.RigbodyCache.Add(entity);
        (body.Mass, body.CollisionLevel) = (0, int.MaxValue);
        return entity;
    }
}
