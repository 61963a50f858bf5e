using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Calls back, in the order of adding, when it is removed or its entity is deleted.</summary>
public struct RemoveEventComponent : IAutoReset
{
    private Action? callbacks;

    public event Action handler
    {
        add => callbacks += value;
        remove => callbacks -= value;
    }

    public void AutoReset()
    {
        var calls = callbacks;
        callbacks = null;
        foreach (var call in Delegate.EnumerateInvocationList(calls))
            Guarded.Call(call);
    }
}
