/*
 * Runs MoveDirctionJob on entities with both a TransformComponent and a MoveDirectionComponent;
 * MakeJob hands it the two pools that it reads by entity.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Works out where the monsters walk.</summary>
public sealed class MoveDirctionJobSystem : ParallelSystem<MoveDirctionJob>
{
    protected override Filter GetFilter(World world) => new Filter<TransformComponent, MoveDirectionComponent>().In(world);

    protected override MoveDirctionJob MakeJob(World world) =>
        new() { Transforms = world.Pool<TransformComponent>(), Directions = world.Pool<MoveDirectionComponent>() };
}
