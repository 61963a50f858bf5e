/*
 * Gives FsmManager a view of a machine without the owner's type parameter, so machines of
 * different owners fit in one dictionary and one update loop.
 */
namespace Vexa.Framework;

/// <summary>A state machine, whatever its owner is.</summary>
public abstract class FsmBase
{
    private string m_Name = "";

    public virtual string Name
    {
        get => m_Name;
        // Null becomes empty, as in TypeNamePair, so a key rebuilt from Name matches.
        protected set => m_Name = value ?? "";
    }

    public virtual string FullName => new TypeNamePair(OwnerType, Name).ToString();

    public abstract Type OwnerType { get; }
    public abstract int FsmStateCount { get; }
    public abstract bool IsRunning { get; }
    public abstract bool IsDestroyed { get; }
    public abstract string? CurrentStateName { get; }
    public abstract float CurrentStateTime { get; }

    internal abstract void Update(float elapseSeconds, float realElapseSeconds);

    internal abstract void Shutdown();
}
