using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Chooses which of the objects that nobody uses go, when so many have to and those last used before a moment may.</summary>
public delegate IEnumerable<T> ReleaseObjectFilterCallback<T>(IReadOnlyList<T> candidates, int toReleaseCount, double expiredBefore) where T : ObjectBase;

/// <summary>Lends objects of one class by their names.</summary>
public sealed class LendingPool<T>(string name) : ObjectPoolBase(name) where T : ObjectBase
{
    private readonly MultiDictionary<string, T> byName = [];
    private readonly Dictionary<object, T> byTarget = new(ReferenceEqualityComparer.Instance);

    public override int Count => byTarget.Count;

    /// <summary>Without one, all that has expired goes, and then whatever has the lowest priority and the longest rest.</summary>
    public ReleaseObjectFilterCallback<T> Filter { get; set; } = static (candidates, count, expiredBefore) => candidates
        .OrderBy(item => item.LastUseTime >= expiredBefore).ThenBy(static item => item.Priority).ThenBy(static item => item.LastUseTime)
        .Where((item, place) => place < count || item.LastUseTime < expiredBefore);

    private static double Now => GameRun.Scene.Clocks.Real.Now;

    /// <summary>Takes in a new object, which may be in use already.</summary>
    public void Register(T item, bool spawned = false)
    {
        byTarget.Add(item.Target, item);
        byName.Add(item.Name, item);
        item.LastUseTime = Now;
        if (spawned)
            Lend(item);
        Release();
    }

    /// <summary>An object of that name for whoever asks; none when all are in use.</summary>
    public T? Spawn(string name = "")
    {
        foreach (var item in Of(name))
        {
            if (item.SpawnCount == 0 || AllowMultiSpawn)
                return Lend(item);
        }
        return null;
    }

    /// <summary>Takes an object back from one who had it.</summary>
    public void Unspawn(object target)
    {
        if (!byTarget.TryGetValue(target, out var item) || item.SpawnCount == 0)
            throw new FrameworkException($"The pool '{Name}' has not lent this object.");
        item.OnUnspawn();
        item.SpawnCount--;
        item.LastUseTime = Now;
        if (item.SpawnCount == 0)
            Release();
    }

    public override ObjectInfo[] GetAllObjectInfos() => [.. byTarget.Values.Select(static item =>
        new ObjectInfo(item.Name, item.Locked, item.CustomCanReleaseFlag, item.Priority, item.LastUseTime, item.SpawnCount))];

    public override void Release()
    {
        var expiredBefore = Now - ExpireTime;
        if (Count > Capacity || byTarget.Values.Any(item => item.LastUseTime < expiredBefore))
            Drop(Filter(Unused(), Math.Max(Count - Capacity, 0), expiredBefore));
    }

    public override void ReleaseAllUnused() => Drop(Unused());

    internal override void Shutdown() => Drop(byTarget.Values);

    private static T Lend(T item)
    {
        item.SpawnCount++;
        item.LastUseTime = Now;
        item.OnSpawn();
        return item;
    }

    private IEnumerable<T> Of(string name) => byName.TryGetValue(name, out var items) ? items.AsEnumerable() : [];

    private List<T> Unused() => [.. byTarget.Values.Where(static item => item is { SpawnCount: 0, Locked: false, CustomCanReleaseFlag: true })];

    /// <summary>None of them can be lent any more when the first one goes, whatever it does then.</summary>
    private void Drop(IEnumerable<T> items)
    {
        var gone = items.ToArray();
        foreach (var item in gone)
        {
            byTarget.Remove(item.Target);
            byName.Remove(item.Name, item);
        }
        foreach (var item in gone)
        {
            Action letGo = item.Release;
            letGo.Raise();
        }
    }
}
