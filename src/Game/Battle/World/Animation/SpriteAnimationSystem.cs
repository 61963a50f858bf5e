/*
 * Turns a request for a state into a running clip, taken from the frame set whose number the
 * entity carries, and then removes the request.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Starts the clips that were asked for.</summary>
public sealed class SpriteAnimationSystem : IRunSystem
{
    private readonly Filter<SpriteNewStateComponent, SpriteIndexComponent, SpriteAnimationComponent> requests = new();
    private readonly Pool<SpriteNewStateComponent> pool = null!;

    public void Run()
    {
        foreach (var entity in requests)
        {
            var request = requests.First(entity);
            ref var shown = ref requests.Second(entity);
            // Asking again for the state already shown doesn't restart it, unless forced.
            if (request.force || request.state != shown.state)
            {
                var clip = SpriteFrameManager.Instance.GetFrameConent(shown.index).GetClipsByState(request.state);
                (shown.state, shown.stateIndex) = (request.state, 0);
                // The time is left out and so starts at zero.
                requests.Third(entity) = new SpriteAnimationComponent { loop = clip.loop, during = clip.during, length = clip.sprites.Length };
            }
            // Also removed when nothing changed; a forced request left here would restart the clip
            // at each run.
            pool.Remove(entity);
        }
    }
}
