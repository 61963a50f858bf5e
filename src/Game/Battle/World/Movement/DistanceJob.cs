using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Measures the squared distance to the point that the entity watches.</summary>
public struct DistanceJob : IEntityJob
{
    public Pool<TransformComponent> Transforms;
    public Pool<DistanceComponent> Distances;

    public readonly void Execute(int entity)
    {
        ref var distance = ref Distances.Get(entity);
        distance.value = Vector2.DistanceSquared(distance.targetPosition, Transforms.Get(entity).position);
    }
}
