namespace Vexa.Engine.Entities;

/// <summary>Entities that hold some kinds of records and lack others. They may be changed and deleted while it is walked.</summary>
public abstract class Filter
{
    private readonly List<Func<World, Pool>> asked = [];
    private readonly List<Func<World, Pool>> refused = [];
    private EntityList list = null!;
    private Pool[] read = [];

    public int Count => list.Count;

    public bool Has(int entity) => list.Has(entity);

    public Walk GetEnumerator() => new(list, read);

    /// <summary>Ties the filter to a world; entities that match already are found too.</summary>
    internal void Bind(World world)
    {
        read = TakePools(world);
        int[] with = [.. read.Select(static pool => pool.Id), .. asked.Select(pool => pool(world).Id)];
        int[] without = [.. refused.Select(pool => pool(world).Id)];
        list = world.ListOf(with, without);
    }

    protected void Ask<T>() where T : struct => asked.Add(static world => world.Pool<T>());

    protected void Refuse<T>() where T : struct => refused.Add(static world => world.Pool<T>());

    private protected abstract Pool[] TakePools(World world);

    /// <summary>One walk over the entities that match at its start and still do at their turn.</summary>
    public ref struct Walk
    {
        /// <summary>So many entities' records are called for at once: one wait for memory instead of one for each.</summary>
        private const int AtOnce = 16;

        private readonly EntityList list;
        private readonly Pool[] read;
        private readonly int end;
        private int index = -1;
        private int current;

        internal Walk(EntityList list, Pool[] read)
        {
            this.list = list;
            this.read = read;
            end = list.Length;
            list.BeginWalk();
        }

        public int Current => current;

        public bool MoveNext()
        {
            while (++index < end)
            {
                if (index % AtOnce == 0)
                    CallForNext();
                if (list.TryAt(index, out current))
                    return true;
            }
            return false;
        }

        private readonly void CallForNext()
        {
            var next = list.Next(index, Math.Min(AtOnce, end - index));
            foreach (var pool in read)
                pool.CallFor(next);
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
