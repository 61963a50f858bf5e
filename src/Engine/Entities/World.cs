using System.Numerics;

namespace Vexa.Engine.Entities;

/// <summary>
/// Entities and the records they hold. Entity 0 is the world's own and never given out; -1 means none. An entity sits in
/// the place that the lower bits of its id name; the bits above count who sat there before, so an id that is over names
/// nobody, not the next one in its place.
/// </summary>
public sealed class World
{
    /// <summary>Ids below it are exact as floats, which is how attributes and events carry them.</summary>
    private const int EndOfIds = 1 << 24;

    private const int BitsAWord = 64;

    private readonly WorldSizes sizes;
    private readonly Dictionary<Type, Pool> poolByType;
    private readonly List<Pool> pools;
    private readonly List<EntityList> lists;
    private readonly List<List<EntityList>> wanting = [];
    private readonly List<List<EntityList>> refusing = [];

    /// <summary>Each list once, at the first kind that it wants.</summary>
    private readonly List<List<EntityList>> leaving = [];

    /// <summary>The next id of each empty place, the one that was left first in front.</summary>
    private readonly Queue<int> free;
    private Seat[] seats;
    private ulong[] kinds;
    private int words = 1;

    public World(WorldSizes sizes = default)
    {
        this.sizes = sizes;
        var room = (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(2, WorldSizes.Or(sizes.Entities, 512)));
        seats = new Seat[room];
        kinds = new ulong[room];
        free = new Queue<int>(Math.Max(room, sizes.RecycledEntities));
        for (var id = 1; id < room; id++)
            Offer(id);
        pools = new List<Pool>(WorldSizes.Or(sizes.Pools, 64));
        poolByType = new Dictionary<Type, Pool>(pools.Capacity);
        lists = new List<EntityList>(WorldSizes.Or(sizes.Filters, 64));
    }

    private enum EntityState : byte { Free, Alive, Dying }

    /// <summary>Entities alive.</summary>
    public int Count { get; private set; }

    public int NewEntity()
    {
        // With a quarter of the places empty, an id comes back after four million others at the earliest.
        if (free.Count <= seats.Length / 4)
            Grow();
        var entity = free.Dequeue();
        SeatOf(entity).State = EntityState.Alive;
        Count++;
        return entity;
    }

    public bool IsAlive(int entity) => IsIn(EntityState.Alive, entity);

    /// <summary>The pool of that kind, made at the first call.</summary>
    public Pool<T> Pool<T>() where T : struct
    {
        if (poolByType.TryGetValue(typeof(T), out var known))
            return (Pool<T>)known;
        var pool = new Pool<T>(this, pools.Count, seats.Length, sizes);
        pools.Add(pool);
        poolByType.Add(typeof(T), pool);
        wanting.Add([]);
        refusing.Add([]);
        leaving.Add([]);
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
        SeatOf(entity).State = EntityState.Dying;
        for (var word = 0; word < words; word++)
        {
            while (KindsOf(entity)[word] is var left and not 0)
            {
                var id = word * BitsAWord + BitOperations.TrailingZeroCount(left);
                Forget(entity, id);
                pools[id].Release(entity);
            }
        }
        Free(entity);
    }

    /// <summary>Deletes everything, also what the last calls of deleted records make anew.</summary>
    public void Destroy()
    {
        for (var round = 0; Count > 0 && round < 10; round++)
        {
            for (var place = 1; place < seats.Length; place++)
                Delete(seats[place].Id);
        }
    }

    internal void RequireAlive(int entity, Type kind)
    {
        if (!IsAlive(entity))
            throw new InvalidOperationException($"Entity {entity} is gone or being deleted and cannot take a {kind.Name}.");
    }

    internal void Added(int entity, int pool)
    {
        SeatOf(entity).Held++;
        KindsOf(entity)[pool / BitsAWord] |= 1UL << (pool % BitsAWord);
        foreach (var list in wanting[pool])
        {
            if (Matches(entity, list))
                list.Add(entity);
        }
        foreach (var list in refusing[pool])
        {
            if (HasAllOf(list, entity))
                list.Remove(entity);
        }
    }

    internal void Remove(int entity, Pool pool)
    {
        if (IsAlive(entity))
        {
            foreach (var list in wanting[pool.Id])
            {
                if (Matches(entity, list))
                    list.Remove(entity);
            }
        }
        Forget(entity, pool.Id);
        if (IsAlive(entity))
        {
            foreach (var list in refusing[pool.Id])
            {
                if (Matches(entity, list))
                    list.Add(entity);
            }
        }
        pool.Release(entity);
        if (IsAlive(entity) && SeatOf(entity).Held == 0)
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
        var list = new EntityList(wanted, refused, seats.Length);
        lists.Add(list);
        foreach (var pool in with)
            wanting[pool].Add(list);
        foreach (var pool in without)
            refusing[pool].Add(list);
        leaving[with[0]].Add(list);
        foreach (var seat in seats)
        {
            if (seat.State == EntityState.Alive && Matches(seat.Id, list))
                list.Add(seat.Id);
        }
        return list;
    }

    private bool IsIn(EntityState state, int entity)
    {
        ref readonly var seat = ref SeatOf(entity);
        return seat.Id == entity && seat.State == state;
    }

    private ref Seat SeatOf(int entity) => ref seats[entity & (seats.Length - 1)];

    private Span<ulong> KindsOf(int entity) => kinds.AsSpan((entity & (seats.Length - 1)) * words, words);

    private bool Matches(int entity, EntityList list)
    {
        var have = KindsOf(entity);
        for (var word = 0; word < list.Refused.Length; word++)
        {
            if ((have[word] & list.Refused[word]) != 0)
                return false;
        }
        return HasAllOf(list, entity);
    }

    private bool HasAllOf(EntityList list, int entity)
    {
        var have = KindsOf(entity);
        for (var word = 0; word < list.Wanted.Length; word++)
        {
            if ((have[word] & list.Wanted[word]) != list.Wanted[word])
                return false;
        }
        return true;
    }

    private void LeaveLists(int entity)
    {
        var have = KindsOf(entity);
        for (var word = 0; word < have.Length; word++)
        {
            for (var left = have[word]; left != 0; left &= left - 1)
            {
                foreach (var list in leaving[word * BitsAWord + BitOperations.TrailingZeroCount(left)])
                {
                    if (Matches(entity, list))
                        list.Remove(entity);
                }
            }
        }
    }

    private void Forget(int entity, int pool)
    {
        SeatOf(entity).Held--;
        KindsOf(entity)[pool / BitsAWord] &= ~(1UL << (pool % BitsAWord));
    }

    private void Free(int entity)
    {
        Count--;
        Offer((entity + seats.Length) & (EndOfIds - 1));
    }

    /// <summary>Empties the place of an id for whoever gets it next.</summary>
    private void Offer(int id)
    {
        SeatOf(id) = new Seat { Id = id };
        free.Enqueue(id);
    }

    /// <summary>Doubles the places. One bit more of each id counts for its place, so half of them move up.</summary>
    private void Grow()
    {
        var (oldSeats, oldKinds) = (seats, kinds);
        var added = oldSeats.Length;
        seats = new Seat[added * 2];
        kinds = new ulong[added * 2 * words];
        for (var place = 0; place < added; place++)
        {
            var id = oldSeats[place].Id;
            SeatOf(id) = oldSeats[place];
            oldKinds.AsSpan(place * words, words).CopyTo(KindsOf(id));
            Offer((id + added) & (EndOfIds - 1));
        }
        foreach (var pool in pools)
            pool.MakeRoomFor(seats.Length);
        foreach (var list in lists)
            list.MakeRoomFor(seats.Length);
    }

    private void WidenKinds()
    {
        var wide = new ulong[seats.Length * (words + 1)];
        for (var place = 0; place < seats.Length; place++)
            kinds.AsSpan(place * words, words).CopyTo(wide.AsSpan(place * (words + 1)));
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

    /// <summary>A place: who sits there or will be next, and how many records he holds.</summary>
    private struct Seat
    {
        public int Id;
        public int Held;
        public EntityState State;
    }
}
