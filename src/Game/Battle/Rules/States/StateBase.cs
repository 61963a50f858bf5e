namespace Vexa.Game.Battle.Rules;

/// <summary>One way of behaving, of an owner that has several.</summary>
public abstract class StateBase<T>(T owner)
{
    protected T owner { get; } = owner;

    public virtual void OnEnter() { }

    public virtual void OnExit() { }

    /// <summary>The owner is done with all its states.</summary>
    public virtual void OnClear() { }
}
