using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Vexa.Engine.Entities;

/// <summary>What a world needs to know of a pool whatever its records are.</summary>
public abstract class Pool
{
    internal Pool(World world, int id)
    {
        World = world;
        Id = id;
    }

    public World World { get; }

    /// <summary>Place in the order in which the world's pools were made.</summary>
    public int Id { get; }

    /// <summary>Records in use.</summary>
    public int Count { get; private protected set; }

    public abstract bool Has(int entity);

    /// <summary>Takes the record off the entity; an entity without records is gone.</summary>
    public abstract void Remove(int entity);

    /// <summary>Resets and frees the record; the world's own books are kept by the caller.</summary>
    internal abstract void Release(int entity);

    internal abstract void MakeRoomFor(int entities);

    /// <summary>These entities' records are about to be read.</summary>
    internal abstract void CallFor(ReadOnlySpan<int> entities);
}

/// <summary>The records of one kind. They stay where they are for as long as their entity holds them.</summary>
public sealed class Pool<T> : Pool where T : struct
{
    private const int PageBits = 8;
    private const int PageSize = 1 << PageBits;

    /// <summary>What a record is before anybody fills it: as its own constructor leaves it.</summary>
    private static readonly T Fresh = new();

    private static readonly ResetCall? Reset = Find<ResetCall>(typeof(IAutoReset));

    private static readonly BehindCall? Behind = Find<BehindCall>(typeof(IFront));

    private T[][] pages;
    private Holder[] holders;
    private int[] free;
    private int freeCount;
    private int used = 1;
    private Filter<T>? all;

    internal Pool(World world, int id, int entities, WorldSizes sizes) : base(world, id)
    {
        holders = new Holder[entities];
        pages = new T[Math.Max(1, (WorldSizes.Or(sizes.Records, 512) + PageSize - 1) / PageSize)][];
        free = new int[WorldSizes.Or(sizes.RecycledRecords, 512)];
    }

    private delegate void ResetCall(ref T record);

    private delegate object? BehindCall(ref T record);

    /// <summary>All entities that hold a record of this kind.</summary>
    public Filter<T> All => all ??= new Filter<T>().In(World);

    public override bool Has(int entity)
    {
        ref readonly var holder = ref HolderOf(entity);
        return holder.Entity == entity && holder.Place != 0;
    }

    /// <summary>The entity's record, which it must hold.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public ref T Get(int entity)
    {
        ref readonly var holder = ref HolderOf(entity);
        if (holder.Entity != entity || holder.Place == 0)
            ThrowMissing(entity);
        return ref RecordAt(holder.Place);
    }

    /// <summary>A copy of the entity's record, or a zeroed one.</summary>
    public bool TryGet(int entity, out T copy)
    {
        var has = Has(entity);
        copy = has ? Get(entity) : default;
        return has;
    }

    public ref T GetOrAdd(int entity)
    {
        if (Has(entity))
            return ref Get(entity);
        return ref Add(entity);
    }

    /// <summary>Gives the entity a fresh record.</summary>
    public ref T Add(int entity)
    {
        World.RequireAlive(entity, typeof(T));
        if (Has(entity))
            throw new InvalidOperationException($"Entity {entity} already holds a {typeof(T).Name}.");
        var place = freeCount > 0 ? free[--freeCount] : NewPlace();
        HolderOf(entity) = new Holder { Entity = entity, Place = place };
        Count++;
        World.Added(entity, Id);
        return ref RecordAt(place);
    }

    public override void Remove(int entity)
    {
        if (Has(entity))
            World.Remove(entity, this);
    }

    internal override void Release(int entity)
    {
        var place = HolderOf(entity).Place;
        HolderOf(entity) = default;
        Count--;
        ref var record = ref RecordAt(place);
        try
        {
            if (Reset is null)
                record = Fresh;
            else
                Reset(ref record);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
            record = Fresh;
        }
        if (freeCount == free.Length)
            Array.Resize(ref free, free.Length * 2);
        free[freeCount++] = place;
    }

    internal override void CallFor(ReadOnlySpan<int> entities)
    {
        foreach (var entity in entities)
            Ahead.Call(ref RecordAt(HolderOf(entity).Place));
        if (Behind is null)
            return;
        foreach (var entity in entities)
            Ahead.Call(Behind(ref RecordAt(HolderOf(entity).Place)));
    }

    internal override void MakeRoomFor(int entities)
    {
        var old = holders;
        holders = new Holder[entities];
        foreach (var holder in old)
        {
            if (holder.Place != 0)
                HolderOf(holder.Entity) = holder;
        }
    }

    private ref Holder HolderOf(int entity) => ref holders[entity & (holders.Length - 1)];

    private ref T RecordAt(int place) => ref pages[place >> PageBits][place & (PageSize - 1)];

    private int NewPlace()
    {
        var place = used++;
        var page = place >> PageBits;
        if (page == pages.Length)
            Array.Resize(ref pages, pages.Length * 2);
        pages[page] ??= new T[PageSize];
        ref var record = ref pages[page][place & (PageSize - 1)];
        record = Fresh;
        Reset?.Invoke(ref record);
        return place;
    }

    /// <summary>The record's own form of an interface's only method, which no call has to box it for.</summary>
    private static TCall? Find<TCall>(Type behaviour) where TCall : Delegate =>
        behaviour.IsAssignableFrom(typeof(T)) ? typeof(T).GetInterfaceMap(behaviour).TargetMethods[0].CreateDelegate<TCall>() : null;

    [DoesNotReturn]
    private static void ThrowMissing(int entity) =>
        throw new InvalidOperationException($"Entity {entity} holds no {typeof(T).Name}.");

    /// <summary>Who sits in a place of the world, and where his record is; 0 for none.</summary>
    private struct Holder
    {
        public int Entity;
        public int Place;
    }
}
