namespace Vexa.Framework;

/// <summary>A pool that lends objects, whatever their class is. From time to time it lets go of those that nobody has used for long.</summary>
public abstract class ObjectPoolBase(string name)
{
    private double waited;

    public string Name { get; } = name;

    public abstract int Count { get; }

    /// <summary>Several may have the same object.</summary>
    public bool AllowMultiSpawn { get; init; }

    /// <summary>How many objects the pool keeps while nobody needs them.</summary>
    public int Capacity { get; set; } = int.MaxValue;

    /// <summary>Real seconds after which an object that nobody uses may go.</summary>
    public double ExpireTime { get; set; } = double.PositiveInfinity;

    /// <summary>Real seconds between two looks at what may go.</summary>
    public double AutoReleaseInterval { get; set; } = double.PositiveInfinity;

    /// <summary>Pools of lower priority let go first.</summary>
    public int Priority { get; set; }

    public abstract ObjectInfo[] GetAllObjectInfos();

    /// <summary>Lets go of what has expired, and of what exceeds the capacity.</summary>
    public abstract void Release();

    /// <summary>Lets go of all that nobody uses.</summary>
    public abstract void ReleaseAllUnused();

    internal void Update(double seconds)
    {
        waited += seconds;
        if (waited < AutoReleaseInterval)
            return;
        waited = 0;
        Release();
    }

    internal abstract void Shutdown();
}
