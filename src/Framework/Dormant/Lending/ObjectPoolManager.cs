namespace Vexa.Framework;

/// <summary>Keeps pools by the class of their objects and by name.</summary>
public sealed class ObjectPoolManager
{
    private readonly Dictionary<TypeNamePair, ObjectPoolBase> pools = [];

    public int Count => pools.Count;

    /// <summary>A new pool, in which each object serves one at a time, or as many as need it.</summary>
    public LendingPool<T> CreateObjectPool<T>(string name = "", bool allowMultiSpawn = false) where T : ObjectBase
    {
        var key = new TypeNamePair(typeof(T), name);
        var pool = new LendingPool<T>(name) { AllowMultiSpawn = allowMultiSpawn };
        return pools.TryAdd(key, pool) ? pool : throw new FrameworkException($"Already exist object pool '{key}'.");
    }

    public LendingPool<T>? GetObjectPool<T>(string name = "") where T : ObjectBase => (LendingPool<T>?)pools.GetValueOrDefault(new TypeNamePair(typeof(T), name));

    /// <summary>Ends a pool with all its objects, also those in use.</summary>
    public bool DestroyObjectPool<T>(string name = "") where T : ObjectBase
    {
        if (!pools.Remove(new TypeNamePair(typeof(T), name), out var pool))
            return false;
        pool.Shutdown();
        return true;
    }

    /// <summary>Lets go of what has expired and of what is too much, in pools of lower priority first.</summary>
    public void Release()
    {
        foreach (var pool in pools.Values.OrderBy(static pool => pool.Priority))
            pool.Release();
    }

    public void ReleaseAllUnused()
    {
        foreach (var pool in pools.Values.OrderBy(static pool => pool.Priority))
            pool.ReleaseAllUnused();
    }

    internal void Update(double seconds)
    {
        foreach (var pool in pools.Values)
            pool.Update(seconds);
    }

    internal void Shutdown()
    {
        foreach (var pool in pools.Values)
            pool.Shutdown();
        pools.Clear();
    }
}
