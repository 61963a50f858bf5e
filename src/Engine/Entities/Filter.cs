namespace Vexa.Engine.Entities;

/// <summary>Entities that hold some kinds of records and lack others. They may be changed and deleted while it is walked.</summary>
public abstract class Filter
{
    private readonly List<Func<World, Pool>> asked = [];
    private readonly List<Func<World, Pool>> refused = [];
    private EntityList list = null!;

    public int Count => list.Count;

    public bool Has(int entity) => list.Has(entity);

    public Walk GetEnumerator() => new(list);

    /// <summary>Ties the filter to a world; entities that match already are found too.</summary>
    internal void Bind(World world)
    {
        int[] with = [.. TakePools(world).Select(static pool => pool.Id), .. asked.Select(pool => pool(world).Id)];
        int[] without = [.. refused.Select(pool => pool(world).Id)];
        list = world.ListOf(with, without);
    }

    protected void Ask<T>() where T : struct => asked.Add(static world => world.Pool<T>());

    protected void Refuse<T>() where T : struct => refused.Add(static world => world.Pool<T>());

    private protected abstract Pool[] TakePools(World world);

    /// <summary>One walk over the entities that match at its start and still do at their turn.</summary>
    public ref struct Walk
    {
        private readonly EntityList list;
        private readonly int end;
        private int index = -1;
        private int current;

        internal Walk(EntityList list)
        {
            this.list = list;
            end = list.Length;
            list.BeginWalk();
        }

        public int Current => current;

        public bool MoveNext()
        {
            while (++index < end)
            {
                if (list.TryAt(index, out current))
                    return true;
            }
            return false;
        }

        public readonly void Dispose() => list.EndWalk();
    }
}

public static class FilterExtensions
{
    /// <summary>Binds a filter that no system group injects.</summary>
    public static T In<T>(this T filter, World world) where T : Filter
    {
        filter.Bind(world);
        return filter;
    }
}
