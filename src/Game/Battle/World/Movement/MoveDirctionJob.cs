using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Turns a walking monster towards its target, a little beside it so that a crowd fans out.</summary>
public struct MoveDirctionJob : IEntityJob
{
    public Pool<TransformComponent> Transforms;
    public Pool<MoveDirectionComponent> Directions;

    public readonly void Execute(int entity)
    {
        ref var direction = ref Directions.Get(entity);
        var way = direction.targetPosition - Transforms.Get(entity).position;
        var (stepsX, stepsY) = (TowardsZero(MathF.Floor(2 * way.X)), TowardsZero(MathF.Floor(2 * way.Y)));
        if (stepsX % 2 == 1)
            stepsY += 0.5f;
        direction.value = MathCommonFunction.Normalize(way + new Vector2(stepsX, stepsY) / 2);
        direction.speedSqr = direction.value == Vector2.Zero ? 0 : 1;
    }

    private static float TowardsZero(float steps) => steps - MathF.Sign(steps);
}
