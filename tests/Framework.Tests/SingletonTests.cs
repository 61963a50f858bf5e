/*
 * Checks the life of three kinds of singleton: plain objects, components in the scene, and
 * behaviours that start and tick. Small private classes write a word into one shared list for each
 * stage they pass, and most tests compare that list with the expected order. The list is static
 * because the singletons are made through their Instance property and know no test object, so the
 * constructor has to empty it before each test.
 */
using Vexa.Engine;

namespace Vexa.Framework.Tests;

public sealed class SingletonTests : GameFixture
{
    private static readonly List<string> Calls = [];

    public SingletonTests() => Calls.Clear();

    private sealed class Plain : VexaSingleton<Plain>
    {
        protected override void Init() => Calls.Add("init");

        public override void Release()
        {
            Calls.Add("release");
            base.Release();
        }
    }

    private sealed class Placed : SceneSingleton<Placed>
    {
        public override void OnUpdate(float elapseSeconds, float realElapseSeconds) => Calls.Add($"update {Node.Name}");
        protected override void OnLoad() => Calls.Add("load");
    }

    private sealed class Urgent : SceneSingleton<Urgent>
    {
        protected override int Priority => 5;
        public override void OnUpdate(float elapseSeconds, float realElapseSeconds) => Calls.Add("urgent");
    }

    private sealed class Ticking : BehaviourSingleton<Ticking>
    {
        public override void Awake() => Calls.Add("awake");

        public override void Start()
        {
            Calls.Add("start");
            _ = Second.Instance;
        }

        public override void Update()
        {
            Calls.Add("tick");
            throw new InvalidOperationException("broken");
        }

        public override void Destroy() => Calls.Add("destroy");
    }

    private sealed class Second : BehaviourSingleton<Second>
    {
        public override void Start() => Calls.Add("start 2");
        public override void Update() => Calls.Add("tick 2");
    }

    private sealed class Hesitant : VexaSingleton<Hesitant>
    {
        protected override void Init() => Hesitate();
    }

    private sealed class Waking : BehaviourSingleton<Waking>
    {
        public override void Awake() => Hesitate();
        public override void Start() => throw new InvalidOperationException("broken");
        public override void Update() => Calls.Add("tick");
    }

    [Fact]
    public void Who_fails_to_begin_is_not_kept_half_made()
    {
        Assert.Throws<InvalidOperationException>(static () => Hesitant.Instance);
        _ = Hesitant.Instance;
        // Hesitate fails whenever it writes the first entry of the list, so emptying the list
        // makes it fail once more, this time for Waking.
        Calls.Clear();
        Assert.Throws<InvalidOperationException>(static () => Waking.Instance);
        _ = Waking.Instance;
        // Start throws in this step, which gives the one complaint, and Update still runs after
        // it.
        Steps(1);
        Assert.Equal(["begin", "begin", "tick"], Calls);
        Assert.Single(Complaints);
    }

    [Fact]
    public void A_plain_singleton_is_made_once_and_afresh_after_its_release()
    {
        var first = Plain.Instance;
        Assert.Same(first, Plain.Instance);
        first.Release();
        Assert.NotSame(first, Plain.Instance);
        // Only the second object is released here; if the manager still held the first, the list
        // would end with a third release.
        SingletonMamager.Release();
        Assert.Equal(["init", "release", "init", "release"], Calls);
    }

    [Fact]
    public void A_component_that_stands_in_the_scene_becomes_the_singleton_under_the_name_of_its_class()
    {
        var placed = Scene.Add("Somewhere").Add<Placed>();
        Assert.Same(placed, Placed.Instance);
        Assert.Equal("VexaAOTMgr/Placed", placed.Node.PathInTree);
        // Urgent is made after Placed, but its Priority of 5 puts it first in the update.
        _ = Urgent.Instance;
        Steps(1);
        Assert.Equal(["load", "urgent", "update Placed"], Calls);
    }

    [Fact]
    public void A_second_component_goes_and_leaves_the_first_alone()
    {
        var first = Placed.Instance;
        var second = Scene.Add("Copy").Add<Placed>();
        // The copy goes within these steps and its OnLoad is not called, so the list holds one
        // load and one update for each step.
        Steps(2);
        Assert.False(second.Exists());
        Assert.Same(first, Placed.Instance);
        Assert.Equal(["load", "update Placed", "update Placed"], Calls);
        Placed.Release();
        Steps(1);
        Assert.False(first.Exists());
        Assert.DoesNotContain(first, UpdateInstance.Instance.UpdateSystems);
        // IsValid has to be read before Instance, which makes a new object.
        Assert.False(Placed.IsValid);
        Assert.NotSame(first, Placed.Instance);
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Behaviour_singletons_start_in_one_pass_and_a_broken_one_holds_up_nobody()
    {
        _ = Ticking.Instance;
        // Ticking makes Second inside its own Start, yet Second starts in the same pass, before
        // the first tick. In each of the two steps Ticking's Update throws, which gives two
        // complaints, and Second ticks all the same.
        Steps(2);
        GameRun.End();
        Assert.Equal(["awake", "start", "start 2", "tick", "tick 2", "tick", "tick 2", "destroy"], Calls);
        Assert.Equal(2, Complaints.Count);
    }

    [Fact]
    public void The_next_run_starts_with_new_singletons()
    {
        var (plain, placed, ticking) = (Plain.Instance, Placed.Instance, Second.Instance);
        Restart();
        Assert.NotSame(plain, Plain.Instance);
        Assert.NotSame(placed, Placed.Instance);
        Assert.NotSame(ticking, Second.Instance);
        Assert.Empty(Complaints);
    }

    [Fact]
    public void A_game_that_starts_anew_runs_on()
    {
        GameRun.Begin(Host, "", static () => _ = Second.Instance);
        Steps(1);
        Scene.Clocks.Engine.Scale = 0;
        SingletonMamager.ReStart();
        // The first of these steps still ticks the old Second. By the next one the entry has run
        // again, so a new Second starts, and the clock is back at a scale of 1.
        Steps(2);
        Assert.Equal(["start 2", "tick 2", "tick 2", "start 2", "tick 2"], Calls);
        Assert.Equal(1, Scene.Clocks.Engine.Scale);
        Assert.Empty(Complaints);
    }

    /// <summary>Fails the first time.</summary>
    private static void Hesitate()
    {
        Calls.Add("begin");
        if (Calls.Count == 1)
            throw new InvalidOperationException("not yet");
    }
}
