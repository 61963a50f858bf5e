/*
 * Passes dirty skills to Retirement, then updates each other skill while its behaviour is enabled
 * and marks it dirty once it is not.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Gives every skill its turn, and ends those that are over.</summary>
public sealed class SkillSystem : IRunSystem
{
    private readonly Filter<SKillComponent> skills = new Filter<SKillComponent>().Without<DirtyComponent>();
    private readonly Filter<SKillComponent, DirtyComponent> dying = new();

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public void Run()
    {
        Retirement.Run(dying);
        var dt = GameState.DeltaTime;
        foreach (var entity in skills)
        {
            try
            {
                Run(entity, dt);
            }
            catch (Exception error)
            {
                // The skill is only logged, not removed, so it gets another turn in the next run
                // and one failure does not end it.
                EngineLog.Exception(error);
            }
        }
    }

    /// <summary>
    /// A skill that is over is not deleted here but marked, and left to Retirement; only one
    /// without a behaviour is deleted at once.
    /// </summary>
    private void Run(int entity, float dt)
    {
        if (skills.First(entity).behaviour is not { } behaviour)
            Battle.Delete(entity);
        else if (behaviour.IsEnable())
            behaviour.OnUpdate(dt);
        else
            Battle.SetDirty(entity, false);
    }
}
