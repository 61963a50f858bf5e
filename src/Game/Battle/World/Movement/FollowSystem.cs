using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Moves companions and displays after those whom they follow.</summary>
public sealed class FollowSystem : IRunSystem
{
    private readonly Filter<FollowComponent, TransformComponent> followers = new Filter<FollowComponent, TransformComponent>().Without<DirtyComponent>();
    private readonly Pool<TransformComponent> places = null!;

    public void Run()
    {
        var dt = GameState.DeltaTime;
        foreach (var entity in followers)
        {
            var follow = followers.First(entity);
            if (!places.Has(follow.target))
                continue;
            var goal = places.Get(follow.target).position + follow.offset;
            ref var place = ref followers.Second(entity);
            place.position = follow.speed <= 0 ? goal : place.position + (goal - place.position) * dt * follow.speed;
        }
    }
}
