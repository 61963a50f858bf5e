/*
 * Checks how entities, deferred actions, scene nodes and the battle clock begin and end. Marks,
 * delays and callbacks are set up through Manager and Pools, and mostly take effect when Frame
 * runs the systems chosen with Run. Pause and resume are sent as game events, which separates what
 * counts in battle time from what happens regardless. The last tests go through Manager.Active and
 * Manager.Release themselves, because shared state has to return to its starting point between
 * battles.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Entities;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Tests.Battle;

public class LifetimeTests : BattleFixture
{
    [Fact]
    public void A_parent_waits_until_each_child_has_let_go()
    {
        Run(new FirstRunSystem(), new DeleteEntitySystem());
        var (parent, child, other, early) = (Unit(), Unit(), Unit(), Unit());
        foreach (var one in new[] { child, other, early })
            Manager.AddRef(parent, one);
        // Three references less one leave the count of 2 that is checked below.
        Manager.RemoveRef(parent, early);
        Manager.SetAllDirty(parent, false);
        // The parent is already marked with autoDelete false, and this second mark must not turn
        // it to true.
        Manager.SetDirty(parent, true);
        Assert.Equal((false, 2), (Pools.DirtyCache.Get(parent).autoDelete, Pools.DirtyCache.Get(parent).refCount));
        Assert.False(Manager.IsDirty(child));
        // The mark reaches the children during the frame. With autoDelete false they become dirty
        // but stay alive, although DeleteEntitySystem runs.
        Frame();
        Assert.True(Manager.IsDirty(child) && World.IsAlive(child) && World.IsAlive(parent));
        Manager.RemoveRef(parent, child);
        Manager.RemoveRef(parent, other);
        Assert.Equal(0, Pools.DirtyCache.Get(parent).refCount);
        Assert.False(Manager.IsDirty(-1));
    }

    [Fact]
    public void Nothing_is_tied_to_an_entity_that_is_gone()
    {
        var gone = Unit();
        Manager.Delete(gone);
        // Marking a deleted entity must do no harm. It then counts as dirty, whereas the id -1 in
        // the test above does not.
        Manager.SetAllDirty(gone, false);
        Assert.True(Manager.IsDirty(gone));
    }

    [Fact]
    public void Of_two_marks_for_one_family_the_first_counts()
    {
        Run(new FirstRunSystem());
        var (parent, child, stranger) = (Unit(), Unit(), Unit());
        Manager.SetParent(parent, child, false);
        // The stranger is a child of the child. It stays unmarked, which shows that
        // SetAllChildDirty goes down one level and no further.
        Manager.SetParent(child, stranger, false);
        Manager.SetAllChildDirty(parent, true);
        Manager.SetAllChildDirty(parent, false);
        Frame();
        // The first mark, true, wins over the later false. The count of 3 shows that marking
        // leaves no extra entity behind and, without DeleteEntitySystem, deletes none.
        Assert.Equal((true, false, 3), (Pools.DirtyCache.Get(child).autoDelete, Manager.IsDirty(stranger), World.Count));
    }

    [Fact]
    public void Deleting_waits_for_battle_time_and_calls_back_once()
    {
        Run(new DeleteEntitySystem());
        var calls = new List<string>();
        var (now, soon, marked) = (Unit(), Unit(), Unit());
        Pools.RemoveCache.Add(now).handler += () => calls.Add("first");
        // Get returns a reference into the pool, so this extends the stored handler; both
        // callbacks then run in the order they were added.
        Pools.RemoveCache.Get(now).handler += () => calls.Add("second");
        Pools.DelayDeleteCache.Add(now);
        Pools.DelayDeleteCache.Add(soon).time = 0.1f;
        Manager.SetDirty(marked, true);
        GameEventMgr.Instance.Send(CommonGameEvent.OnGamePause);
        // A whole second passes while paused. The entity without a set delay and the marked one go
        // anyway, but the 0.1 seconds of the other do not run down until the game resumes.
        Frame(1);
        Assert.Equal((false, true, false), (World.IsAlive(now), World.IsAlive(soon), World.IsAlive(marked)));
        GameEventMgr.Instance.Send(CommonGameEvent.OnGameResume);
        Frame(0.2);
        Assert.False(World.IsAlive(soon));
        Assert.Equal(["first", "second"], calls);
    }

    /// <summary>
    /// Expects this course: the paused frame runs the action without delay and reports 0.00. Each
    /// later frame lasts 0.25, so the 0.3 delay ends in the second of them, before the frame action
    /// adds the fifth entry.
    /// </summary>
    [Fact]
    public void Deferred_actions_count_in_battle_time()
    {
        Run(new DelaySystem());
        var calls = new List<string>();
        var before = World.Count;
        Manager.DelayExe(() => calls.Add("at once"), 0);
        Manager.DelayExe(() => calls.Add("later"), 0.3f);
        Manager.FrameExe(dt =>
        {
            calls.Add($"{dt:0.00}");
            // Returning true ends the action. That happens at the fifth entry, so the last frame
            // adds nothing.
            return calls.Count > 4;
        });
        GameEventMgr.Instance.Send(CommonGameEvent.OnGamePause);
        Frame(1);
        GameEventMgr.Instance.Send(CommonGameEvent.OnGameResume);
        // The scale is held at 2, so a frame of 0.125 counts as 0.25.
        GameState.TimeScale = 3;
        Frame(0.125);
        Frame(0.125);
        Frame(0.125);
        Assert.Equal(["at once", "0.00", "0.25", "later", "0.25"], calls);
        GameState.IsOver = true;
        // Once the battle is over a deferred action is not even stored: the world is back at its
        // count from before, which also shows that the finished actions have gone.
        Manager.DelayExe(() => calls.Add("never"), 0);
        Assert.Equal(before, World.Count);
    }

    [Fact]
    public void A_record_starts_alike_whether_its_pool_or_its_maker_fills_it()
    {
        // The pools differ in their record type, so dynamic lets the runtime find T for each
        // property. A pool added to EcsPools is covered without a change here.
        foreach (var pool in typeof(GameBattleManager.EcsPools).GetProperties())
            StartsAsMade((dynamic)pool.GetValue(Pools)!);
    }

    /// <summary>
    /// A callback that throws must not stop those after it. In the first frame DelaySystem yields
    /// "delayed" and "frame", then DeleteEntitySystem yields "removed"; the second frame adds
    /// "frame" alone.
    /// </summary>
    [Fact]
    public void What_fails_costs_only_itself()
    {
        Run(new DelaySystem(), new DeleteEntitySystem());
        var calls = new List<string>();
        var unit = Unit();
        Pools.RemoveCache.Add(unit).handler += Fail;
        Pools.RemoveCache.Get(unit).handler += () => calls.Add("removed");
        Manager.SetDirty(unit, true);
        Manager.DelayExe(Fail, 0);
        Manager.DelayExe(() => calls.Add("delayed"), 0);
        Manager.FrameExe(_ => throw new InvalidOperationException("refused"));
        Manager.FrameExe(_ =>
        {
            calls.Add("frame");
            return false;
        });
        Frame();
        Frame();
        Assert.Equal(["delayed", "frame", "removed", "frame"], calls);
        // What remains is the frame action that returned false. The unit and the actions that
        // threw are gone.
        Assert.Equal(1, World.Count);

        static void Fail() => throw new InvalidOperationException("refused");
    }

    [Fact]
    public void An_entitys_node_goes_back_to_its_pool_or_ends()
    {
        var bullet = new Template("Bullet", new Node("Bullet"));
        var (borrowed, own) = (ObjectSourcePool.Instance.Get(bullet), Scene.Add("Hero"));
        var (first, second) = (Unit(), Unit());
        Pools.SceneObjectCache.Add(first) = new SceneObjectComponent { sceneObject = borrowed, usePool = true };
        Pools.SceneObjectCache.Add(second).sceneObject = own;
        // Deleting the entity is enough to release its node; no system has to run. With usePool
        // set the node returns to its pool and is handed out again, otherwise it is destroyed.
        World.Delete(first);
        World.Delete(second);
        Assert.False(own.Exists());
        Assert.Same(borrowed, ObjectSourcePool.Instance.Get(bullet));
    }

    [Fact]
    public void A_pause_stops_the_clips_on_the_field()
    {
        Run(new DrawObjectSystem());
        var boss = new TemplateReader(new AssetFinder(static _ => null))
            .Read("Boss", "<Node><_Animator entry='strike'><clips>clip strike 1</clips></_Animator></Node>").Make(Scene);
        Pools.SceneObjectCache.Add(Unit()).sceneObject = boss;
        var player = boss.Get<Animator>()!.Player;
        Frame();
        Frame();
        var time = player.TimeOn(0);
        GameEventMgr.Instance.Send(CommonGameEvent.OnGamePause);
        Frame();
        // The check for a time above 0 proves that the clip was running, so that equal times
        // cannot come from a clip that never started.
        Assert.Equal((true, time), (time > 0, player.TimeOn(0)));
        GameEventMgr.Instance.Send(CommonGameEvent.OnGameResume);
        Frame();
        Assert.True(player.TimeOn(0) > time);
    }

    [Fact]
    public void Ten_battles_leave_nothing_in_use()
    {
        var before = InUse();
        for (var battle = 0; battle < 10; battle++)
        {
            var world = new World();
            Manager.Release();
            Manager.Active(world);
            // Nothing here keeps the new object; it is reached through GameCollision.Instance,
            // which must be null again at the end of the round.
            _ = new GameCollision("Solid");
            BroadphaseHelper.WorldBounds = AABB.New(new Vector2(20, 10), Vector2.Zero);
            var systems = new SystemGroup(world).Add(new Physic2DSystem()).Add(new DrawObjectSystem());
            systems.Init();
            for (var i = 0; i < 20; i++)
            {
                var unit = world.NewEntity();
                Pools.TransformCache.Add(unit);
                Pools.ColliderCache.Add(unit);
                Pools.RigbodyCache.Add(unit);
                Pools.SceneObjectCache.Add(unit).sceneObject = Scene.Add("Unit");
                Pools.CasterCache.Add(unit).attributes = Attrs.New();
                Pools.CasterCache.Get(unit).attributes!.SetValue(AttrType.HP, 5f);
            }
            systems.Run();
            Scene.Step();
            // Systems end before their world, and Manager lets go last. The scene then takes one
            // more step before its nodes are counted.
            systems.Destroy();
            world.Destroy();
            Manager.Release();
            Scene.Step();
            Assert.Equal((before, null, null), (InUse(), GameCollision.Instance, BroadphaseHelper.WorldBounds));
        }

        // Counts scene nodes and the pooled objects in use whose types belong to the game's
        // assembly. The result is text, so a failed comparison names the type that was left over.
        string InUse() => $"{Scene.NodeCount} nodes, " + string.Join(", ", MemoryPool.GetAllMemoryPoolInfos()
            .Where(info => info.UsingMemoryCount != 0 && info.Type.Assembly == typeof(Attrs).Assembly).Select(info => $"{info.UsingMemoryCount} {info.Type.Name}"));
    }

    /// <summary>
    /// For a struct, new T() runs a declared parameterless constructor, which default(T) would
    /// skip. A pool that hands out bare zeroed records would therefore fail here for a type with
    /// such a constructor.
    /// </summary>
    private void StartsAsMade<T>(Pool<T> pool) where T : struct => Assert.Equal(new T(), pool.Add(World.NewEntity()));

    [Theory]
    [InlineData(0.5f, 1)]
    [InlineData(2, 2)]
    [InlineData(3, 2)]
    public void The_clock_runs_once_to_twice_as_fast(float wanted, float held)
    {
        GameState.TimeScale = wanted;
        Frame(0.125);
        // The value 0.125 and its double are exact in binary, so no tolerance is needed.
        Assert.Equal((held, 0.125f * held, 0.125 * held), (GameState.TimeScale, GameState.DeltaTime, Scene.Clocks.Battle.Delta));
        Manager.Release();
        Assert.Equal((true, 0), (GameState.IsOver, GameState.DeltaTime));
        Manager.Active(World);
        Assert.Equal((false, 1), (GameState.IsOver, GameState.TimeScale));
    }
}
