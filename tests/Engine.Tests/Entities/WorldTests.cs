/*
 * Checks the entity store: a World gives out ids, a Pool keeps the records of one type, and a
 * Filter walks the entities that have some records and lack others. An entity lives as long as it
 * has a record, and removing records may call back into the world through AutoReset. Some tests
 * follow one case by hand; two others make thousands of random changes with a fixed seed and
 * compare the world with a simple model kept beside it. Walk collects what a filter yields.
 */
using Vexa.Engine.Entities;

namespace Vexa.Engine.Tests.Entities;

public class WorldTests
{
    private struct Place : IAutoReset
    {
        public float Scale;
        public int Layer;

        /// <summary>
        /// Sets only Scale, so that a test can see whether the rest of the record is left alone.
        /// </summary>
        public void AutoReset() => Scale = 1;
    }

    private struct Farewell : IAutoReset
    {
        public Action? Call;

        /// <summary>
        /// Runs for a new place too, where Call is still null. The call is taken out before it is
        /// made, so a removal from within it can't make it twice.
        /// </summary>
        public void AutoReset()
        {
            var call = Call;
            Call = null;
            call?.Invoke();
        }
    }

    private struct Plain { public int Value; }

    private struct Mark;

    /// <summary>
    /// Two type parameters make many different record types out of a few, which the filter test
    /// uses to fill the world with pools.
    /// </summary>
    private struct Kind<TRow, TColumn>;

    [Fact]
    public void Records_stay_where_they_are_while_their_pool_grows()
    {
        var world = new World(new WorldSizes(Entities: 4, Records: 4));
        var pool = world.Pool<Plain>();
        // The reference is held while the pool grows from 4 places to more than 5000. If growing
        // copied the records elsewhere, the later write would go to an old copy and the read by id
        // would miss it.
        ref var first = ref pool.Add(world.NewEntity());
        for (var i = 0; i < 5000; i++)
            pool.Add(world.NewEntity()).Value = i;
        first.Value = 42;
        // The first entity of a new world has the id 1.
        Assert.Equal(42, pool.Get(1).Value);
    }

    [Fact]
    public void A_record_is_reset_when_its_place_is_new_and_when_it_is_removed()
    {
        var world = new World();
        var (places, plain) = (world.Pool<Place>(), world.Pool<Plain>());
        var entity = world.NewEntity();
        // A place that was never used is reset as well, so Scale is 1 and not 0.
        Assert.Equal(1, places.Add(entity).Scale);
        places.Get(entity) = new Place { Scale = 3, Layer = 7 };
        plain.Add(entity).Value = 5;
        world.Delete(entity);

        var next = world.NewEntity();
        var again = places.Add(next);
        // The new record gets the place of the removed one. AutoReset brought Scale back to 1 but
        // didn't touch Layer, so the 7 is still there.
        Assert.Equal((1, 7), (again.Scale, again.Layer));
        // A type without AutoReset is cleared to its default.
        Assert.Equal(0, plain.Add(next).Value);
    }

    [Fact]
    public void An_entity_ends_with_its_last_record()
    {
        var world = new World();
        var (plain, marks) = (world.Pool<Plain>(), world.Pool<Mark>());
        var entity = world.NewEntity();
        plain.Add(entity);
        marks.Add(entity);
        plain.Remove(entity);
        // The mark still holds the entity; only removing the last record ends it.
        Assert.True(world.IsAlive(entity));
        marks.Remove(entity);
        Assert.False(world.IsAlive(entity));
    }

    [Fact]
    public void An_id_that_is_over_never_names_a_stranger()
    {
        var random = new Random(7);
        var world = new World(new WorldSizes(Entities: 8));
        var pool = world.Pool<Plain>();
        var filter = new Filter<Plain>().In(world);
        // 0 and -1 count as gone from the start, as no entity may ever get them.
        var (alive, gone) = (new List<int>(), new HashSet<int> { 0, -1 });
        for (var step = 0; step < 100_000; step++)
        {
            // The least number alive rises by one every 1000 steps, to about 100 at the end, so
            // places are reused often while the world still grows.
            if (alive.Count <= step / 1000 || random.Next(2) == 0)
            {
                var entity = world.NewEntity();
                Assert.DoesNotContain(entity, gone);
                // Ids have to survive a trip through float, which holds whole numbers exactly only
                // up to 2^24.
                Assert.Equal(entity, (int)(float)entity);
                pool.Add(entity).Value = entity;
                alive.Add(entity);
                continue;
            }
            var index = random.Next(alive.Count);
            world.Delete(alive[index]);
            gone.Add(alive[index]);
            alive.RemoveAt(index);
        }
        Assert.All(alive, entity => Assert.Equal((true, true, entity), (world.IsAlive(entity), filter.Has(entity), pool.Get(entity).Value)));
        foreach (var entity in gone)
        {
            // Deleting or removing by an id that is over must do nothing, above all not to the
            // entity that now has its place.
            world.Delete(entity);
            pool.Remove(entity);
            Assert.False(world.IsAlive(entity) || pool.Has(entity) || filter.Has(entity));
        }
        // Reading or adding by such an id throws, as there is no record to give a reference to.
        Assert.Throws<InvalidOperationException>(() => pool.Get(gone.Max()));
        Assert.Throws<InvalidOperationException>(() => pool.Add(gone.Max()));
        Assert.Equal((alive.Count, alive.Count, alive.Count), (world.Count, pool.Count, Walk(filter).Count));
    }

    [Fact]
    public void A_removal_call_runs_once_and_may_change_the_world()
    {
        var world = new World();
        var (farewells, marks) = (world.Pool<Farewell>(), world.Pool<Mark>());
        var calls = 0;
        var entity = world.NewEntity();
        farewells.Add(entity).Call = () =>
        {
            calls++;
            // The entity is already being deleted, so this must not start it again.
            world.Delete(entity);
            marks.Add(world.NewEntity());
        };
        marks.Add(entity);
        world.Delete(entity);
        // The one entity and the one mark left are those made inside the call; the deleted
        // entity's own mark is gone.
        Assert.Equal((1, 1, 1), (calls, world.Count, marks.Count));
        Assert.False(world.IsAlive(entity));

        // This call makes a new entity while the world is being destroyed, and even that one must
        // not remain.
        farewells.Add(world.NewEntity()).Call = () => marks.Add(world.NewEntity());
        world.Destroy();
        Assert.Equal(0, world.Count);
    }

    [Fact]
    public void A_removal_call_that_fails_leaves_no_half_entity()
    {
        using var log = new LogGuard();
        var world = new World();
        var (farewells, marks) = (world.Pool<Farewell>(), world.Pool<Mark>());
        var (entity, other) = (world.NewEntity(), world.NewEntity());
        marks.Add(other);
        // Both records are added before either gets its call, so the first reference has to
        // outlast the second Add.
        farewells.Add(entity).Call = farewells.Add(other).Call = () => throw new InvalidOperationException("refused");
        marks.Add(entity);
        world.Delete(entity);
        farewells.Remove(other);
        // Though both calls throw, the first entity goes with all its records, and the second
        // loses only its farewell and lives on by its mark.
        Assert.Equal((1, 0, 1, true), (world.Count, farewells.Count, marks.Count, world.IsAlive(other)));
    }

    [Fact]
    public void A_walk_sees_each_entity_that_was_there_and_still_is()
    {
        var world = new World();
        var pool = world.Pool<Plain>();
        for (var i = 0; i < 10; i++)
            pool.Add(world.NewEntity()).Value = i;
        var filter = new Filter<Plain>().Without<Mark>().In(world);
        var seen = new List<int>();
        foreach (var entity in filter)
        {
            var value = filter.First(entity).Value;
            // Values run from 0 to 9 and ids from 1 to 10, so an entity's value is its id less
            // one.
            seen.Add(value);
            world.Delete(entity);
            // Entity 6 holds the value 5 and is deleted before the walk gets there.
            if (value == 2)
                world.Delete(6);
            // Entity 8 holds the value 7; the mark takes it out of the filter, but it stays alive.
            if (value == 3)
                world.Pool<Mark>().Add(8);
            // Entities made during the walk must not turn up in it, so no value from 100 on may be
            // seen.
            pool.Add(world.NewEntity()).Value = value + 100;
            // A second walk inside the first one must neither disturb it nor disagree with the
            // count.
            Assert.Equal(filter.Count, Walk(filter).Count);
        }
        Assert.Equal([0, 1, 2, 3, 4, 6, 8, 9], seen);
        // Eight turns of the loop made one new entity each.
        Assert.Equal(8, filter.Count);
        Assert.All(Walk(filter), entity => Assert.True(pool.Get(entity).Value >= 100));
    }

    [Fact]
    public void Filters_agree_with_a_plain_count_whatever_happens()
    {
        var random = new Random(5);
        var world = new World(new WorldSizes(Entities: 8));
        Type[] parts = [typeof(int), typeof(long), typeof(byte), typeof(short), typeof(float), typeof(double), typeof(char), typeof(bool), typeof(uint)];
        // Makes 9 * 9 = 81 pools. Kind of int and int is the first of them, while Plain and Mark
        // come after all others, so the filters have to deal with pools that lie far apart. The
        // types are known only at run time, hence the reflection.
        foreach (var (row, column) in parts.SelectMany(row => parts.Select(column => (row, column))))
            typeof(World).GetMethod(nameof(World.Pool))!.MakeGenericMethod(typeof(Kind<,>).MakeGenericType(row, column)).Invoke(world, null);
        var (plain, marks, kinds) = (world.Pool<Plain>(), world.Pool<Mark>(), world.Pool<Kind<int, int>>());
        // The places here and in add are the numbers by which the model names a kind: 0 plain, 1
        // mark, 2 kind.
        Pool[] pools = [plain, marks, kinds];
        Action<int>[] add = [entity => plain.Add(entity), entity => marks.Add(entity), entity => kinds.Add(entity)];
        // Made while the world is empty, so it has to follow each change; the filter made at the
        // end has to find what is already there.
        var early = new Filter<Plain>().With<Kind<int, int>>().Without<Mark>().In(world);
        // The model: for each living entity the kinds of record it has.
        var alive = new Dictionary<int, HashSet<int>>();
        for (var step = 0; step < 5000; step++)
        {
            // 0 stands for no entity, and the cases below that need one skip it.
            var entity = alive.Count > 0 ? alive.Keys.ElementAt(random.Next(alive.Count)) : 0;
            var kind = random.Next(pools.Length);
            switch (random.Next(5))
            {
                case 0 or 1 when alive.Count < 60:
                    entity = world.NewEntity();
                    add[kind](entity);
                    alive.Add(entity, [kind]);
                    break;
                // The condition itself changes the model, and is false if the entity has that kind
                // already, so the world gets only real additions.
                case 2 when entity != 0 && alive[entity].Add(kind):
                    add[kind](entity);
                    break;
                case 3 when entity != 0 && alive[entity].Remove(kind):
                    pools[kind].Remove(entity);
                    // The world ended the entity with its last record, so the model has to drop it
                    // too.
                    if (alive[entity].Count == 0)
                        alive.Remove(entity);
                    break;
                // Deletes only in a third of the draws, so that entities live long enough to
                // gather several kinds.
                case 4 when entity != 0 && random.Next(3) == 0:
                    world.Delete(entity);
                    alive.Remove(entity);
                    break;
            }
        }
        var late = new Filter<Mark>().Without<Plain>().In(world);
        Assert.Equal(alive.Count, world.Count);
        Assert.Equal(Expect(has: [0, 2], lacks: 1), Walk(early).Order());
        Assert.Equal(Expect(has: [1], lacks: 0), Walk(late).Order());

        // Works out the answer from the model alone. Both sides are sorted, as a filter's order
        // isn't part of this check.
        IEnumerable<int> Expect(int[] has, int lacks) =>
            alive.Where(pair => has.All(pair.Value.Contains) && !pair.Value.Contains(lacks)).Select(pair => pair.Key).Order();
    }

    private static List<int> Walk(Filter filter)
    {
        var seen = new List<int>();
        foreach (var entity in filter)
            seen.Add(entity);
        return seen;
    }
}
