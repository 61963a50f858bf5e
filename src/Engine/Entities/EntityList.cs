namespace Vexa.Engine.Entities;

/// <summary>
/// The entities that match a filter. While somebody walks it, newcomers join behind those that the walk covers,
/// and leavers leave their place empty until the last walk ends.
/// </summary>
internal sealed class EntityList(ulong[] wanted, ulong[] refused, int room)
{
    /// <summary>No entity of any list has that id.</summary>
    private const int Nobody = 0;

    private int[] entities = new int[512];

    /// <summary>For each place in the world one more than the index of who sits there; 0 for none.</summary>
    private int[] places = new int[room];
    private int walks;
    private int leavers;

    public ulong[] Wanted { get; } = wanted;
    public ulong[] Refused { get; } = refused;
    public int Count => Length - leavers;
    public int Length { get; private set; }

    public bool Has(int entity)
    {
        var place = PlaceOf(entity);
        return place != 0 && entities[place - 1] == entity;
    }

    public ReadOnlySpan<int> Next(int index, int count) => entities.AsSpan(index, count);

    /// <summary>The entity with that index, unless it has left since.</summary>
    public bool TryAt(int index, out int entity)
    {
        entity = entities[index];
        return entity != Nobody;
    }

    public void MakeRoomFor(int count)
    {
        places = new int[count];
        for (var index = 0; index < Length; index++)
        {
            if (TryAt(index, out var entity))
                PlaceOf(entity) = index + 1;
        }
    }

    public void Add(int entity)
    {
        if (PlaceOf(entity) != 0)
            return;
        if (Length == entities.Length)
            Array.Resize(ref entities, Length * 2);
        entities[Length++] = entity;
        PlaceOf(entity) = Length;
    }

    public void Remove(int entity)
    {
        var place = PlaceOf(entity);
        if (place == 0)
            return;
        PlaceOf(entity) = 0;
        if (walks > 0)
        {
            entities[place - 1] = Nobody;
            leavers++;
            return;
        }
        var last = entities[--Length];
        if (last == entity)
            return;
        entities[place - 1] = last;
        PlaceOf(last) = place;
    }

    public void BeginWalk() => walks++;

    public void EndWalk()
    {
        if (--walks > 0 || leavers == 0)
            return;
        var kept = 0;
        for (var i = 0; i < Length; i++)
        {
            if (!TryAt(i, out var entity))
                continue;
            entities[kept++] = entity;
            PlaceOf(entity) = kept;
        }
        Length = kept;
        leavers = 0;
    }

    private ref int PlaceOf(int entity) => ref places[entity & (places.Length - 1)];
}
