using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Measures how far entities are from the points that they watch.</summary>
public sealed class DistanceJobSystem : ParallelSystem<DistanceJob>
{
    protected override Filter GetFilter(World world) => new Filter<DistanceComponent, TransformComponent>().In(world);

    protected override DistanceJob MakeJob(World world) =>
        new() { Transforms = world.Pool<TransformComponent>(), Distances = world.Pool<DistanceComponent>() };
}
