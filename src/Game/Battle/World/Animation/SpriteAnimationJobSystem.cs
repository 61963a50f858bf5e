/*
 * Hands the pools and this frame's time step to SpriteAnimationJob, which does the work for each
 * entity that the filter finds.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Plays the clips of all frame-animated entities.</summary>
public sealed class SpriteAnimationJobSystem : ParallelSystem<SpriteAnimationJob>
{
    /// <summary>
    /// Both components are required, since the job fetches them without asking whether the entity
    /// has them.
    /// </summary>
    protected override Filter GetFilter(World world) => new Filter<SpriteAnimationComponent, SpriteIndexComponent>().In(world);

    protected override SpriteAnimationJob MakeJob(World world) =>
        new() { Animations = world.Pool<SpriteAnimationComponent>(), Indices = world.Pool<SpriteIndexComponent>() };

    protected override void SetData(ref SpriteAnimationJob job) => job.dt = GameState.DeltaTime;
}
