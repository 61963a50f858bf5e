/*
 * Holds the state of one running effect, ends its behaviour through Leave and releases it on
 * reset.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>A running effect.</summary>
public struct VFXComponent : IAutoReset, IFront, IRunningComponent
{
    public int parent;
    public int casterEntity;

    /// <summary>Its row.</summary>
    public int id;
    public int priority;

    /// <summary>Its exit was called already.</summary>
    public bool isDirty;
    public EffectBehaviourInterface? behaviour;

    readonly int IRunningComponent.Parent => parent;

    /// <summary>Calls its behaviour's end, once.</summary>
    public void Leave()
    {
        if (isDirty)
            return;
        // Set before the exit is called, so that a Leave reached from within that exit returns at
        // once.
        isDirty = true;
        Guarded.Exit(behaviour);
    }

    readonly object? IFront.Behind => behaviour;

    public void AutoReset()
    {
        // The behaviour must be saved before the reset wipes the field, or it would never be
        // released.
        var done = behaviour;
        this = default;
        done?.Release();
    }
}
