namespace Vexa.Engine.Entities;

/// <summary>
/// The entities that match a filter. While somebody walks it, newcomers join behind those that the walk covers,
/// and leavers keep their place, unseen, until the last walk ends.
/// </summary>
internal sealed class EntityList(ulong[] wanted, ulong[] refused, int room)
{
    private int[] entities = new int[512];
    private int[] places = new int[room];
    private int walks;
    private int leavers;

    public ulong[] Wanted { get; } = wanted;
    public ulong[] Refused { get; } = refused;
    public int Count => Length - leavers;
    public int Length { get; private set; }

    public bool Has(int entity) => (uint)entity < (uint)places.Length && places[entity] != 0;

    /// <summary>The entity at that place, unless it has left since.</summary>
    public bool TryAt(int index, out int entity)
    {
        entity = entities[index];
        return places[entity] == index + 1;
    }

    public void MakeRoomFor(int count) => Array.Resize(ref places, count);

    public void Add(int entity)
    {
        if (places[entity] != 0)
            return;
        if (Length == entities.Length)
            Array.Resize(ref entities, Length * 2);
        entities[Length++] = entity;
        places[entity] = Length;
    }

    public void Remove(int entity)
    {
        var place = places[entity];
        if (place == 0)
            return;
        places[entity] = 0;
        if (walks > 0)
        {
            leavers++;
            return;
        }
        var last = entities[--Length];
        if (last == entity)
            return;
        entities[place - 1] = last;
        places[last] = place;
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
            places[entity] = kept;
        }
        Length = kept;
        leavers = 0;
    }
}
