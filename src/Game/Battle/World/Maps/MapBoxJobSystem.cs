/*
 * Sends entities with a transform, map limit, collider and rigid body through SceneBoxJob, which
 * gets its component pools from MakeJob and the outlines from SetData.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Keeps bodies inside the walkable area of the map.</summary>
public sealed class MapBoxJobSystem : ParallelSystem<SceneBoxJob>
{
    /// <summary>
    /// The job reads the first two components of each entity, so they have to stay in this filter.
    /// </summary>
    protected override Filter GetFilter(World world) =>
        new Filter<TransformComponent, MapLimitCompoenet, ColliderComponent, RigBodyComponent>().In(world);

    protected override SceneBoxJob MakeJob(World world) =>
        new() { Transforms = world.Pool<TransformComponent>(), Limits = world.Pool<MapLimitCompoenet>() };

    protected override void SetData(ref SceneBoxJob job)
    {
        job.vectorsDt = PathFindingManager.Instance.pathVectors;
        job.vectorsInDt = PathFindingManager.Instance.pathInVectors;
    }
}
