using System.Collections;
using Vexa.Engine;

namespace CManager;

/// <summary>Calls back as soon as a condition holds.</summary>
public sealed class RoutineExpand : Component
{
    public Routine StartConditionalRoutine(Func<bool> condition, Action? callback) => Start(ConditionalRoutine(condition, callback));

    /// <summary>Asks at once and then in every frame.</summary>
    public static IEnumerator ConditionalRoutine(Func<bool> condition, Action? callback)
    {
        while (!condition())
            yield return null;
        callback?.Invoke();
    }
}
