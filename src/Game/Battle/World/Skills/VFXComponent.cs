using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>A running effect.</summary>
public struct VFXComponent : IAutoReset
{
    public int parent;
    public int casterEntity;

    /// <summary>Its row.</summary>
    public int id;
    public int priority;

    /// <summary>Its exit was called already.</summary>
    public bool isDirty;
    public EffectBehaviourInterface? behaviour;

    public readonly void OnExit() => behaviour?.OnExit();

    public void AutoReset()
    {
        var done = behaviour;
        this = default;
        done?.Release();
    }
}
