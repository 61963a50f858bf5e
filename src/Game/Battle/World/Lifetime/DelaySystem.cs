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
            var (handler, entityHandler, about) = (action.handler, action.entityHandler, action.entity);
            world.Delete(entity);
            if (entityHandler is null)
                Guarded.Call(handler);
            else
                Guarded.Call(entityHandler, about);
        }
        foreach (var entity in repeated)
        {
            if (repeated.First(entity).handler is { } handler && IsDone(handler, dt))
                world.Delete(entity);
        }
    }

    /// <summary>One that fails is done too: it would fail again in the next frame.</summary>
    private static bool IsDone(Func<float, bool> handler, float dt)
    {
        try
        {
            return handler(dt);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
            return true;
        }
    }
}
