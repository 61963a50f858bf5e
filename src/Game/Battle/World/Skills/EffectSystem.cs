/*
 * Passes dirty effects to Retirement first, then runs the others one by one, removing any that
 * throws so that a broken effect cannot stop the rest or fail again each frame.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Gives every effect its turn, and ends those that are over; one may do both in a frame.</summary>
public sealed class EffectSystem : IRunSystem
{
    private readonly Filter<VFXComponent> effects = new Filter<VFXComponent>().Without<DirtyComponent>();
    private readonly Filter<VFXComponent, DirtyComponent> dying = new();

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public void Run()
    {
        Retirement.Run(dying);
        var dt = GameState.DeltaTime;
        foreach (var entity in effects)
        {
            try
            {
                Run(entity, dt);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
                Battle.RemoveEffect(entity);
            }
        }
    }

    private void Run(int entity, float dt)
    {
        if (effects.First(entity).behaviour is not { } behaviour)
        {
            Battle.Delete(entity);
            return;
        }
        if (behaviour.IsEnableUpdate())
            behaviour.OnUpdate(dt);
        // Asked after the update, so an effect that finishes in OnUpdate goes in the same frame,
        // and one that skips its update can still end.
        if (behaviour.IsEnableExit())
            Battle.RemoveEffect(entity);
    }
}
