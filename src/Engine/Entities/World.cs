using System.Numerics;

namespace Vexa.Engine.Entities;

/// <summary>Entities and the records they hold. Entity 0 is the world's own and never given out; -1 means none.</summary>
public sealed class World
{
    private const int BitsAWord = 64;

    /// <summary>So many ids rest before the oldest is given out again: whoever still holds one finds nobody, not a stranger.</summary>
    private const int Resting = 1024;

    private readonly WorldSizes sizes;
    private readonly Dictionary<Type, Pool> poolByType;
    private readonly List<Pool> pools;
    private readonly List<EntityList> lists;
    private readonly List<List<EntityList>> wanting = [];
    private readonly List<List<EntityList>> refusing = [];
    private readonly Queue<int> free;
    private EntityState[] states;
    private int[] generations;
    private int[] held;
    private ulong[] kinds;
    private int words = 1;
    private int next = 1;

    public World(WorldSizes sizes = default)
    {
        this.sizes = sizes;
        var room = WorldSizes.Or(sizes.Entities, 512);
        states = new EntityState[room];
        generations = new int[room];
        held = new int[room];
        kinds = new ulong[room];
        free = new Queue<int>(WorldSizes.Or(sizes.RecycledEntities, Resting));
        pools = new List<Pool>(WorldSizes.Or(sizes.Pools, 64));
        poolByType = new Dictionary<Type, Pool>(pools.Capacity);
        lists = new List<EntityList>(WorldSizes.Or(sizes.Filters, 64));
    }

    private enum EntityState : byte { Free, Alive, Dying }

    /// <summary>Entities alive.</summary>
    public int Count { get; private set; }

    public int NewEntity()
    {
        var entity = free.Count > Resting ? free.Dequeue() : next++;
        if (entity == states.Length)
            Grow();
        states[entity] = EntityState.Alive;
        Count++;
        return entity;
    }

    public bool IsAlive(int entity) => (uint)entity < (uint)states.Length && states[entity] == EntityState.Alive;

    public bool IsAlive(EntityRef entity) => IsAlive(entity.Id) && generations[entity.Id] == entity.Generation;

    public EntityRef RefTo(int entity) => new(entity, generations[entity]);

    /// <summary>The pool of that kind, made at the first call.</summary>
    public Pool<T> Pool<T>() where T : struct
    {
        if (poolByType.TryGetValue(typeof(T), out var known))
            return (Pool<T>)known;
        var pool = new Pool<T>(this, pools.Count, states.Length, sizes);
        pools.Add(pool);
        poolByType.Add(typeof(T), pool);
        wanting.Add([]);
        refusing.Add([]);
        if (pools.Count > words * BitsAWord)
            WidenKinds();
        return pool;
    }

    /// <summary>Removes all records of the entity, in the order of their pools. One that is gone already stays gone.</summary>
    public void Delete(int entity)
    {
        if (!IsAlive(entity))
            return;
        LeaveLists(entity);
        states[entity] = EntityState.Dying;
        for (var word = 0; word < words; word++)
        {
            while (kinds[entity * words + word] is var left and not 0)
            {
                var id = word * BitsAWord + BitOperations.TrailingZeroCount(left);
                Forget(entity, id);
                pools[id].Release(entity);
            }
        }
        Free(entity);
    }

    /// <summary>Deletes exactly this entity, not a later one with its id.</summary>
    public void Delete(EntityRef entity)
    {
        if (IsAlive(entity))
            Delete(entity.Id);
    }

    /// <summary>Deletes everything, also what the last calls of deleted records make anew.</summary>
    public void Destroy()
    {
        for (var round = 0; Count > 0 && round < 10; round++)
        {
            for (var entity = 1; entity < next; entity++)
                Delete(entity);
        }
    }

    internal void RequireAlive(int entity, Type kind)
    {
        if (!IsAlive(entity))
            throw new InvalidOperationException($"Entity {entity} is gone or being deleted and cannot take a {kind.Name}.");
    }

    internal void Added(int entity, int pool)
    {
        held[entity]++;
        kinds[entity * words + pool / BitsAWord] |= 1UL << (pool % BitsAWord);
        foreach (var list in wanting[pool])
        {
            if (Matches(entity, list))
                list.Add(entity);
        }
        foreach (var list in refusing[pool])
            list.Remove(entity);
    }

    internal void Remove(int entity, Pool pool)
    {
        var generation = generations[entity];
        Forget(entity, pool.Id);
        if (states[entity] == EntityState.Alive)
        {
            foreach (var list in wanting[pool.Id])
                list.Remove(entity);
            foreach (var list in refusing[pool.Id])
            {
                if (Matches(entity, list))
                    list.Add(entity);
            }
        }
        pool.Release(entity);
        if (states[entity] == EntityState.Alive && held[entity] == 0 && generations[entity] == generation)
            Free(entity);
    }

    /// <summary>The one list of all entities with these kinds and without those.</summary>
    internal EntityList ListOf(ReadOnlySpan<int> with, ReadOnlySpan<int> without)
    {
        var wanted = MaskOf(with);
        var refused = MaskOf(without);
        foreach (var known in lists)
        {
            if (SameMask(known.Wanted, wanted) && SameMask(known.Refused, refused))
                return known;
        }
        var list = new EntityList(wanted, refused, states.Length);
        lists.Add(list);
        foreach (var pool in with)
            wanting[pool].Add(list);
        foreach (var pool in without)
            refusing[pool].Add(list);
        for (var entity = 1; entity < next; entity++)
        {
            if (states[entity] == EntityState.Alive && Matches(entity, list))
                list.Add(entity);
        }
        return list;
    }

    private bool Matches(int entity, EntityList list)
    {
        var at = entity * words;
        for (var word = 0; word < list.Wanted.Length; word++)
        {
            var have = kinds[at + word];
            if ((have & list.Wanted[word]) != list.Wanted[word] || (have & list.Refused[word]) != 0)
                return false;
        }
        return true;
    }

    private void LeaveLists(int entity)
    {
        for (var word = 0; word < words; word++)
        {
            for (var left = kinds[entity * words + word]; left != 0; left &= left - 1)
            {
                foreach (var list in wanting[word * BitsAWord + BitOperations.TrailingZeroCount(left)])
                    list.Remove(entity);
            }
        }
    }

    private void Forget(int entity, int pool)
    {
        held[entity]--;
        kinds[entity * words + pool / BitsAWord] &= ~(1UL << (pool % BitsAWord));
    }

    private void Free(int entity)
    {
        states[entity] = EntityState.Free;
        generations[entity]++;
        Count--;
        free.Enqueue(entity);
    }

    private void Grow()
    {
        var room = states.Length * 2;
        Array.Resize(ref states, room);
        Array.Resize(ref generations, room);
        Array.Resize(ref held, room);
        Array.Resize(ref kinds, room * words);
        foreach (var pool in pools)
            pool.MakeRoomFor(room);
        foreach (var list in lists)
            list.MakeRoomFor(room);
    }

    private void WidenKinds()
    {
        var wide = new ulong[states.Length * (words + 1)];
        for (var entity = 0; entity < states.Length; entity++)
            kinds.AsSpan(entity * words, words).CopyTo(wide.AsSpan(entity * (words + 1)));
        kinds = wide;
        words++;
    }

    private ulong[] MaskOf(ReadOnlySpan<int> ids)
    {
        var mask = new ulong[words];
        foreach (var id in ids)
            mask[id / BitsAWord] |= 1UL << (id % BitsAWord);
        return mask;
    }

    private static bool SameMask(ReadOnlySpan<ulong> one, ReadOnlySpan<ulong> other) =>
        one.TrimEnd(0UL).SequenceEqual(other.TrimEnd(0UL));
}
