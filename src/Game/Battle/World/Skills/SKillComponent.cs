/*
 * Holds the state of one running skill and gives its behaviour back when the component is reset.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>A running skill.</summary>
public struct SKillComponent : IAutoReset
{
    public int parent;
    public int casterEntity;

    /// <summary>Its row.</summary>
    public int id;
    public double damage;
    public int kills;

    /// <summary>Its exit was called already.</summary>
    public bool isDirty;
    public SkillBehaviourInterface? behaviour;

    public readonly void OnExit() => behaviour?.OnExit();

    public void AutoReset()
    {
        // Kept aside because the next line clears the field; Release then runs when the component
        // is already empty.
        var done = behaviour;
        this = default;
        done?.Release();
    }
}
