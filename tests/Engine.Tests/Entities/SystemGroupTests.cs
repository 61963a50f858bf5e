/*
 * Checks how a SystemGroup fills the fields of its systems, calls them phase by phase and copes
 * with failures. Init fills the fields before the systems' own PreInit and Init, so these may use
 * them already. The small systems report to the list in Battle, which is both the object shared by
 * the group and the provider of the Hero. The parallel system runs a job over the entities of a
 * filter, and the tests look at its results right after Run.
 */
using Vexa.Engine.Entities;

namespace Vexa.Engine.Tests.Entities;

public class SystemGroupTests
{
    private struct Number { public int Value; }

    private sealed class Hero { public string Name = "Aria"; }

    private sealed class Battle(List<string> calls) : IServiceProvider
    {
        public List<string> Calls => calls;
        public readonly Hero Hero = new();

        /// <summary>
        /// A null answer means that the type isn't offered, and so the field can't be filled from
        /// here.
        /// </summary>
        public object? GetService(Type type) => type == typeof(Hero) ? Hero : null;
    }

    private sealed class First(string name) : IPreInitSystem, IInitSystem, IRunSystem, IDestroySystem
    {
        /// <summary>
        /// Filled by the group. Without a Battle the group refuses to start, so the calls below
        /// never meet null.
        /// </summary>
        private readonly Battle battle = null!;

        public void PreInit(SystemGroup systems) => battle.Calls.Add($"{name} pre");
        public void Init(SystemGroup systems) => battle.Calls.Add($"{name} init");
        public void Run() => battle.Calls.Add($"{name} run");
        public void Destroy() => battle.Calls.Add($"{name} destroy");
    }

    private sealed class Injected : IInitSystem
    {
        public readonly World World = null!;
        public readonly Pool<Number> Numbers = null!;
        /// <summary>
        /// The attribute picks the world by the name given to AddWorld, and not the group's main
        /// one.
        /// </summary>
        [InWorld("events")] public readonly World Events = null!;
        /// <summary>
        /// Made here without a world; the group ties it to the main one.
        /// </summary>
        public readonly Filter<Number> Filter = new();
        public readonly Hero Hero = null!;
        /// <summary>
        /// Has a value and a type that nobody offers, and must be left as it is.
        /// </summary>
        public readonly string Own = "own";

        /// <summary>
        /// Needs World and Numbers, so it would fail if the fields were filled after Init.
        /// </summary>
        public void Init(SystemGroup systems) => Numbers.Add(World.NewEntity());
    }

    /// <summary>
    /// Only the first field counts as missing: the second may be null by its type, and the third
    /// isn't readonly.
    /// </summary>
    private sealed class Wishing : ISystem
    {
        public readonly Hero Hero = null!;
        public readonly Battle? Battle = null;
        public Hero Later = null!;
    }

    private sealed class Ending : IInitSystem, IRunSystem, IDestroySystem
    {
        private SystemGroup? group;

        public void Init(SystemGroup systems) => group = systems;
        /// <summary>
        /// Ends the group in the middle of its own run, before the systems after this one had their
        /// turn.
        /// </summary>
        public void Run() => group!.Destroy();
        /// <summary>
        /// Fails on purpose, to show that the systems after it are still destroyed.
        /// </summary>
        public void Destroy() => throw new InvalidOperationException("refused");
    }

    private struct AddOne : IEntityJob
    {
        public Pool<Number> Numbers;
        public int Refused;

        public readonly void Execute(int entity)
        {
            if (entity == Refused)
                throw new InvalidOperationException("refused");
            // Get gives a reference, so the sum lands in the pool's record and not in a copy.
            Numbers.Get(entity).Value++;
        }
    }

    private sealed class AddOneSystem(int refused) : ParallelSystem<AddOne>
    {
        /// <summary>
        /// Small chunks split 3000 entities into about 188 pieces, so there is work to share
        /// between threads.
        /// </summary>
        protected override int GetChunkSize(SystemGroup systems) => 16;
        protected override Filter GetFilter(World world) => new Filter<Number>().In(world);
        protected override AddOne MakeJob(World world) => new() { Numbers = world.Pool<Number>(), Refused = refused };
    }

    [Fact]
    public void Every_first_call_comes_before_any_second_one()
    {
        var calls = new List<string>();
        var group = new SystemGroup(new World(), new Battle(calls)).Add(new First("a")).Add(new First("b"));
        group.Init();
        group.Run();
        group.Destroy();
        // Each phase goes through all systems in the order they were added before the next phase
        // begins.
        Assert.Equal(["a pre", "b pre", "a init", "b init", "a run", "b run", "a destroy", "b destroy"], calls);
    }

    [Fact]
    public void Declared_fields_are_filled()
    {
        var (world, events, battle) = (new World(), new World(), new Battle([]));
        var system = new Injected();
        new SystemGroup(world, battle).Add(system).AddWorld("events", events).Init();
        Assert.Same(world, system.World);
        Assert.Same(events, system.Events);
        Assert.Same(battle.Hero, system.Hero);
        // The count of 1 is the entity added in Init, so the filter was tied to the right world.
        Assert.Equal((1, "own"), (system.Filter.Count, system.Own));
    }

    [Fact]
    public void What_a_system_misses_is_named_at_the_start()
    {
        var group = new SystemGroup(new World()).Add(new First("a")).Add(new Wishing());
        var mistake = Assert.Throws<InvalidOperationException>(group.Init);
        // One message names all gaps of all systems, not just the first.
        Assert.EndsWith("First wants a Battle as 'battle'; Wishing wants a Hero as 'Hero'.", mistake.Message);
    }

    [Fact]
    public void A_parallel_system_is_done_with_each_entity_when_its_step_ends()
    {
        var world = new World();
        var numbers = world.Pool<Number>();
        for (var i = 0; i < 3000; i++)
            numbers.Add(world.NewEntity());
        // No entity has the id -1, so no call is refused.
        var group = new SystemGroup(world).Add(new AddOneSystem(refused: -1));
        group.Init();
        for (var run = 1; run <= 500; run++)
        {
            group.Run();
            // A job still running after Run returned would leave a number behind here; many runs
            // make such a delay likely to show.
            foreach (var entity in numbers.All)
                Assert.Equal(run, numbers.Get(entity).Value);
        }
    }

    [Fact]
    public void A_failing_system_loses_its_turn_and_a_group_that_ends_itself_stops_there()
    {
        using var log = new LogGuard();
        var calls = new List<string>();
        var world = new World();
        for (var i = 0; i < 3000; i++)
            world.Pool<Number>().Add(world.NewEntity());
        var group = new SystemGroup(world, new Battle(calls));
        group.Add(new AddOneSystem(refused: 2000)).Add(new First("a")).Add(new Ending()).Add(new First("b"));
        group.Init();
        // Forgets the calls made during Init, so that only the runs are compared.
        calls.Clear();
        group.Run();
        group.Run();
        // The job's failure doesn't keep "a" from running. Then Ending destroys the group: both
        // others are destroyed although Ending itself throws, "b" doesn't run any more, and the
        // second Run adds nothing.
        Assert.Equal(["a run", "a destroy", "b destroy"], calls);
    }
}
