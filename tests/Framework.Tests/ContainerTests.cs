/*
 * Exercises the containers of the framework: a dictionary with several values per key, object
 * pools from simple to managed, binary record files and configuration tables. The managed pools
 * are driven by the stepped game of the fixture, and their objects write their names to a list as
 * they are released, which makes the order of release visible. The tables read JSON that the test
 * has packed beforehand, so files are written and packed before any table is looked at.
 */
namespace Vexa.Framework.Tests;

public sealed class ContainerTests : GameFixture
{
    private sealed record Fruit(int Id, string Kind, int Price);

    [Fact]
    public void A_key_keeps_its_values_in_order_and_goes_with_the_last()
    {
        var map = new MultiDictionary<string, int> { { "a", 1 }, { "b", 5 }, { "a", 2 }, { "a", 3 } };
        Assert.Equal([1, 2, 3], map["a"]);
        Assert.True(map.Remove("a", 1));
        Assert.False(map.Remove("a", 5));
        Assert.True(map.Remove("a", 3));
        // Count is the number of keys, a and b, not of values. Asking for 0, the default of int,
        // must not find a value that was never added.
        Assert.Equal((2, true, false, 1), (map.Count, map.Contains("a", 2), map.Contains("a", 0), map["a"].Count));
        Assert.True(map.Remove("a", 2));
        // The key went with its last value. The range handed out on failure has a count of 0 but
        // cannot be enumerated.
        Assert.Equal((false, 0), (map.TryGetValue("a", out var none), none.Count));
        Assert.Throws<FrameworkException>(() => none.GetEnumerator());
        Assert.True(map.RemoveAll("b"));
        Assert.Empty(map);
    }

    [Fact]
    public void Pools_give_back_what_they_were_given_and_reset_it()
    {
        var resets = 0;
        var pool = new MultiObjPool<List<int>>();
        pool.Init(2, static number => [number], _ => resets++, 7);
        var first = pool.GetObject();
        Assert.Equal([7], first);
        pool.Store(null);
        pool.Store(first);
        Assert.Same(first, pool.GetObject());
        // Two lists are prepared, one goes out, comes back and goes out again, which leaves 1. The
        // null was not kept, and the list returned last is lent first.
        Assert.Equal((3, 1), (resets, pool.Count));

        var list = new ListObjectPool<List<int>>(1, static () => [], static item => item.Clear());
        foreach (var item in new[] { list.GetObject(), list.GetObject() })
            item.Add(1);
        // Without an argument Store takes back all that were lent, including the second list, for
        // which the pool had to grow beyond its starting size of 1.
        list.Store();
        Assert.Equal(2, list.Count);
        Assert.All(list.GetIter(), Assert.Empty);
    }

    private sealed class Boat(string name, List<string> log, Action? last = null) : ObjectBase(name, new object())
    {
        protected override void Release()
        {
            log.Add(Name);
            last?.Invoke();
        }
    }

    [Fact]
    public void A_pool_lends_each_object_once_and_lets_go_of_those_that_nobody_needs()
    {
        var gone = new List<string>();
        var pools = ObjectPoolComponent.Instance.Pools;
        var boats = pools.CreateObjectPool<Boat>();
        Assert.Null(boats.Spawn("red"));
        Assert.Throws<FrameworkException>(() => pools.CreateObjectPool<Boat>());
        // The priority is the length of the name, so red (3) goes before blue (4). The locked
        // green one is not released while the pool lives.
        foreach (var name in (string[])["red", "red", "blue", "green"])
            boats.Register(new Boat(name, gone) { Priority = name.Length, Locked = name == "green" });
        var (first, second) = (boats.Spawn("red")!, boats.Spawn("red")!);
        Assert.NotSame(first, second);
        Assert.Null(boats.Spawn("red"));
        boats.Unspawn(first.Target);
        Assert.Throws<FrameworkException>(() => boats.Unspawn(first.Target));
        // Four objects with room for three means that one must go. The second red one is lent and
        // the green one locked, which leaves the returned red one and blue, and the lower priority
        // loses.
        boats.Capacity = 3;
        boats.Release();
        Assert.Equal(["red"], gone);
        (boats.ExpireTime, boats.AutoReleaseInterval) = (2, 1);
        Steps(2, realSeconds: 1);
        Assert.Equal(["red"], gone);
        // After two seconds nothing has expired yet; two more take blue past its expiry time of 2.
        Steps(2, realSeconds: 1);
        Assert.Equal(["red", "blue"], gone);
        Assert.Equal(["red", "green"], boats.GetAllObjectInfos().Select(static info => info.Name));
        // Destroying the pool releases the lent and the locked object too, so all four names are
        // in the list.
        Assert.True(pools.DestroyObjectPool<Boat>());
        Assert.Equal(4, gone.Count);
        // With multiple spawning one object can have several users: registering it as spawned
        // counts 1, and Spawn makes it 2.
        var shared = pools.CreateObjectPool<Boat>("shared", allowMultiSpawn: true);
        shared.Register(new Boat("", gone), spawned: true);
        Assert.Equal(2, shared.Spawn()!.SpawnCount);
    }

    [Fact]
    public void What_goes_together_is_not_lent_meanwhile_and_goes_once()
    {
        var (gone, rescue) = (new List<string>(), (Boat?)null);
        var boats = ObjectPoolComponent.Instance.Pools.CreateObjectPool<Boat>();
        // While old is being released, its callback tries to borrow new, which is due in the same
        // sweep, and starts a second sweep. The loan must fail, or the borrower would hold a
        // released object, and the inner sweep must not release anything twice.
        boats.Register(new Boat("old", gone, () =>
        {
            rescue = boats.Spawn("new");
            boats.ReleaseAllUnused();
        }));
        boats.Register(new Boat("new", gone));
        boats.ReleaseAllUnused();
        Assert.Null(rescue);
        Assert.Equal(["old", "new"], gone);
    }

    [Fact]
    public void One_that_fails_as_it_goes_holds_up_nobody()
    {
        var gone = new List<string>();
        var boats = ObjectPoolComponent.Instance.Pools.CreateObjectPool<Boat>();
        // The exception is caught and logged for this one object, and the sweep goes on to the
        // next.
        boats.Register(new Boat("leaky", gone, static () => throw new InvalidOperationException("stuck")));
        boats.Register(new Boat("sound", gone));
        boats.ReleaseAllUnused();
        Assert.Equal(["leaky", "sound"], gone);
        Assert.Contains("stuck", Assert.Single(Complaints));
    }

    [Fact]
    public void A_record_comes_back_from_its_file_and_a_missing_one_is_the_default()
    {
        var path = DataFolder + "/records/fruit";
        BinaryTool.SaveBinaryData(new Fruit(1, "Äpfel", 3), path);
        Assert.Equal(new Fruit(1, "Äpfel", 3), BinaryTool.ReadBinaryData<Fruit>(path));
        Assert.Empty(Complaints);
        // A missing file yields the default value and a complaint; the successful read above left
        // none.
        Assert.Equal(0, BinaryTool.ReadBinaryData<int>(path + "2"));
        Assert.Single(Complaints);
    }

    [Fact]
    public void Tables_are_read_when_somebody_looks_and_can_be_made_of_others()
    {
        Write("Config/Fruit.json", """[{"Id":2,"Kind":"red","Price":1},{"Id":1,"Kind":"red","Price":9},{"Id":1,"Kind":"green","Price":5}]""");
        Pack();
        _ = ResourceComponent.Instance;
        var all = new ResList<Fruit>();
        var byId = new ResDictionary<int, Fruit>();
        var byKind = new ResDictionaryList<string, Fruit>();
        all.Init(static (a, b) => a.Price - b.Price);
        // This table is built from the sorted list. The filter drops Id 2 with price 1; then price
        // 5 takes Id 1 first, and price 9 is reported as a repeat and left out.
        byId.Init(all, static fruit => fruit.Id, static fruit => fruit.Price > 1);
        byKind.Init(static fruit => fruit.Kind);
        Assert.Equal([1, 5, 9], all.Data.Select(static fruit => fruit.Price));
        Assert.Equal(5, Assert.Single(byId.Data).Value.Price);
        Assert.Contains("Repeat config", Assert.Single(Complaints));
        // Without a comparison the values keep the order of the file, 1 before 9.
        Assert.Equal([1, 9], byKind.Data["red"].Select(static fruit => fruit.Price));
        Assert.False(byId.TryGetValue(2, out _));

        var missing = new ResList<string>();
        missing.Init("Nothing", null);
        Assert.Empty(missing.Data);
        Assert.Equal("Config Nothing Read Json Error", Complaints[^1]);
        // The first number fills the upper 32 bits and the second the lower ones.
        Assert.Equal((0x1_0000_0002UL, "1_2_3"), (ResConfigUtil.Make64Key(1, 2), ResConfigUtil.MakeStringKey(1, 2, 3)));
    }
}
