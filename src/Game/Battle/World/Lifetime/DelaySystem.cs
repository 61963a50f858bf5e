using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Runs the actions that wait for their time, and those that are called every frame.</summary>
public sealed class DelaySystem : IRunSystem
{
    private readonly Filter<DelayExecuteComponent> waiting = new();
    private readonly Filter<FrameExecuteComponent> repeated = new();
    private readonly World world = null!;

    public void Run()
    {
        var dt = GameState.DeltaTime;
        foreach (var entity in waiting)
        {
            ref var action = ref waiting.First(entity);
            action.delayTime -= dt;
            if (action.delayTime > 0)
                continue;
            var handler = action.handler;
            world.Delete(entity);
            handler?.Invoke();
        }
        foreach (var entity in repeated)
        {
            if (repeated.First(entity).handler is { } handler && handler(dt))
                world.Delete(entity);
        }
    }
}
