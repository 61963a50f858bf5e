/*
 * Advances an entity's clip by the time step and turns the new time into the number of the frame
 * to show.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Moves a running clip on and picks the frame to show.</summary>
public struct SpriteAnimationJob : IEntityJob
{
    public Pool<SpriteAnimationComponent> Animations;
    public Pool<SpriteIndexComponent> Indices;
    public float dt;

    public readonly void Execute(int entity)
    {
        ref var clip = ref Animations.Get(entity);
        clip.deltaTime += dt;
        // A loop keeps what it overshot: 1.05 in a clip of 1 second goes on at 0.05. Without a
        // loop the time stays at the length, for which IndexAt gives the last frame.
        if (clip.deltaTime >= clip.during)
            clip.deltaTime = clip.loop ? clip.deltaTime - clip.during : clip.during;
        Indices.Get(entity).stateIndex = Frame.IndexAt(clip.deltaTime, clip.during, clip.length);
    }
}
