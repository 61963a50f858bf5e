/*
 * Puts each follower that has no DirtyComponent at its target's position plus offset, or a share
 * of the way there when its speed is above zero.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Moves companions and displays after those whom they follow.</summary>
public sealed class FollowSystem : IRunSystem
{
    /// <summary>Whoever runs after somebody looks where he runs, unless he hardly moves.</summary>
    private const float LeastTurn = 0.004f;

    private readonly Filter<FollowComponent, TransformComponent> followers = new Filter<FollowComponent, TransformComponent>().Without<DirtyComponent>();
    private readonly Pool<TransformComponent> places = null!;

    public void Run()
    {
        var dt = GameState.DeltaTime;
        foreach (var entity in followers)
        {
            var follow = followers.First(entity);
            // A target without a transform leaves the follower where it stands.
            if (!places.Has(follow.target))
                continue;
            var goal = places.Get(follow.target).position + follow.offset;
            ref var place = ref followers.Second(entity);
            if (follow.speed <= 0)
            {
                place.position = goal;
                continue;
            }
            // With speed 2 and a dt of 0.02 the step is 4% of what is left, so the approach slows
            // near the goal.
            var step = (goal - place.position) * dt * follow.speed;
            place.position += step;
            if (MathF.Abs(step.X) > LeastTurn)
                place.isFlipX = step.X > 0;
        }
    }
}
