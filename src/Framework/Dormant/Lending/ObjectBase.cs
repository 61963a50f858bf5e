namespace Vexa.Framework;

/// <summary>Something that a pool lends out by name, and what the pool knows of it.</summary>
public abstract class ObjectBase(string name, object target)
{
    public string Name { get; } = name;

    public object Target { get; } = target ?? throw new FrameworkException("Target is invalid.");

    /// <summary>The pool keeps it, however long nobody uses it.</summary>
    public bool Locked { get; set; }

    /// <summary>When there are too many, those of lower priority go first.</summary>
    public int Priority { get; set; }

    /// <summary>Real seconds, on the clock of the scene.</summary>
    public double LastUseTime { get; internal set; }

    /// <summary>How many have it now.</summary>
    public int SpawnCount { get; internal set; }

    /// <summary>False while it cannot be spared, whatever the pool thinks.</summary>
    public virtual bool CustomCanReleaseFlag => true;

    protected internal virtual void OnSpawn() { }

    protected internal virtual void OnUnspawn() { }

    /// <summary>The pool lets go of it for good.</summary>
    protected internal abstract void Release();
}

/// <summary>How one object of a pool stands.</summary>
public readonly record struct ObjectInfo(string Name, bool Locked, bool CustomCanReleaseFlag, int Priority, double LastUseTime, int SpawnCount);
