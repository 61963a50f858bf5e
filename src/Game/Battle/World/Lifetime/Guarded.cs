/*
 * Wraps each call in its own try, so that an exception goes to the engine log and the caller's
 * loop can carry on with the next entity or callback.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

/// <summary>Calls that may fail without taking anything else in the battle with them.</summary>
internal static class Guarded
{
    public static void Call(Action? action)
    {
        try
        {
            // A null action is skipped without a log entry.
            action?.Invoke();
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
    }

    public static void Call(Action<int> action, int entity)
    {
        try
        {
            // Null isn't skipped here but would throw and be logged; DelaySystem takes this
            // overload only for a handler that is set.
            action(entity);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
    }

    public static void Exit(BehaviourInterfce? behaviour)
    {
        try
        {
            behaviour?.OnExit();
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
    }

    public static void Answer(EffectConditionInterface condition)
    {
        try
        {
            condition.OnTriiger();
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
    }
}
