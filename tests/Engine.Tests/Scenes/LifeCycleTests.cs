/*
 * Checks the order in which components receive their calls, what destroying means for nodes and
 * components, and how positions carry over between parents. Witness components write each call
 * with their node's name into the static Calls list, and Said joins and empties it, so each check
 * sees only what happened since the previous one. LogGuard collects complaints, and scene.Step
 * drives everything that does not happen at once.
 */
using System.Numerics;

namespace Vexa.Engine.Tests;

public sealed class LifeCycleTests : IDisposable
{
    /// <summary>
    /// Static so that each Witness can write to it without a reference to the test. xUnit runs the
    /// tests of one class one after another, and the constructor clears what the last one left.
    /// </summary>
    private static readonly List<string> Calls = [];
    private readonly Scene scene = new();
    private readonly LogGuard log = new();

    public LifeCycleTests() => Calls.Clear();

    public void Dispose()
    {
        scene.Dispose();
        log.Dispose();
    }

    private class Witness : Component
    {
        protected override void OnCreated() => Say("created");
        protected override void OnShown() => Say("shown");
        protected override void OnStarted() => Say("started");
        protected override void OnFixed() => Say("fixed");
        protected override void OnFrame() => Say("frame");
        protected override void OnLate() => Say("late");
        protected override void OnHidden() => Say("hidden");
        protected override void OnDestroyed() => Say("destroyed");
        private void Say(string what) => Calls.Add($"{Node.Name} {what}");
    }

    /// <summary>
    /// Searches for itself during OnCreated, which works only if a component is registered with the
    /// scene before that call.
    /// </summary>
    private sealed class Finder : Component
    {
        public bool FoundItself;
        protected override void OnCreated() => FoundItself = ReferenceEquals(Scene.Find<Finder>(), this);
    }

    private sealed class Thrower : Component
    {
        public int Frames;

        protected override void OnFrame()
        {
            // Counted before the throw, so Frames shows how often the call was made, not how often
            // it succeeded.
            Frames++;
            throw new InvalidOperationException("broken screen");
        }
    }

    /// <summary>
    /// Removes itself in OnCreated or, if LeavesAtOnce is false, in OnShown, so both stages are
    /// tried while the scene walks the node's components.
    /// </summary>
    private sealed class Passing : Component
    {
        [Setting] public bool LeavesAtOnce;
        protected override void OnCreated() => LeaveWhen(LeavesAtOnce);
        protected override void OnShown() => LeaveWhen(true);

        private void LeaveWhen(bool now)
        {
            if (now)
                Destroy();
        }
    }

    private static string Said()
    {
        var said = string.Join(", ", Calls);
        Calls.Clear();
        return said;
    }

    [Fact]
    public void A_component_hears_its_calls_in_order()
    {
        var node = scene.Add("A");
        node.Add<Witness>();
        Assert.Equal("A created, A shown", Said());
        scene.Step();
        Assert.Equal("A started, A fixed, A frame, A late", Said());
        // Hiding and showing are heard at once, and the step in between brings no frame calls to
        // an inactive node.
        node.Active = false;
        scene.Step();
        node.Active = true;
        Assert.Equal("A hidden, A shown", Said());
        // Destroy only marks the node: hidden and destroyed come with the next step, which makes
        // no further frame calls on it.
        node.Destroy();
        Assert.Equal("", Said());
        scene.Step();
        Assert.Equal("A hidden, A destroyed", Said());
    }

    [Fact]
    public void A_subtree_is_created_as_a_whole_before_it_is_shown()
    {
        var top = new Node("Top");
        top.Add<Witness>();
        // A component that is off is created but not shown, while one below an inactive node is
        // not even created. Correspondingly, Child hears destroyed without hidden, and Asleep
        // hears nothing.
        new Node("Child", top).Add<Witness>().On = false;
        new Node("Asleep", top) { Active = false }.Add<Witness>();
        Assert.Equal("", Said());
        scene.Add(top);
        Assert.Equal("Top created, Child created, Top shown", Said());
        top.DestroyNow();
        Assert.Equal("Top hidden, Top destroyed, Child destroyed", Said());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_component_may_remove_itself_in_its_own_call(bool atOnce)
    {
        var node = new Node("A");
        node.Add<Passing>().LeavesAtOnce = atOnce;
        node.Add<Witness>();
        scene.Add(node);
        // Witness comes after Passing in the list, so it would miss a call if the removal shifted
        // the walk.
        Assert.Equal("A created, A shown", Said());
        Assert.Single(node.Components);
    }

    [Fact]
    public void A_component_finds_itself_from_its_own_creation() => Assert.True(scene.Add("A").Add<Finder>().FoundItself);

    [Fact]
    public void An_exception_costs_that_component_that_call()
    {
        var thrower = scene.Add("A").Add<Thrower>();
        scene.Add("B").Add<Witness>();
        scene.Step();
        scene.Step();
        // The exception stops neither the next frame call of the thrower nor B, which comes after
        // it, and each failure is logged.
        Assert.Equal(2, thrower.Frames);
        Assert.Equal(2, Calls.Count(call => call == "B frame"));
        Assert.Equal(2, log.Lines.Count(line => line.Contains("broken screen")));
    }

    [Fact]
    public void Destroyed_reads_as_missing_everywhere_at_once()
    {
        var holder = scene.Add("Holder");
        var child = new Node("Child", holder);
        var witness = child.Add<Witness>();
        child.LocalPosition = new Vector3(1, 2, 3);
        child.Destroy();
        Assert.False(child.Exists());
        Assert.False(witness.Exists());
        Assert.Empty(holder.Children);
        Assert.Null(holder.Find("Child"));
        Assert.Null(scene.Find<Witness>());
        // Writing to a destroyed node changes nothing and logs one complaint; reading still gives
        // the last value.
        child.LocalPosition = Vector3.Zero;
        Assert.Equal(new Vector3(1, 2, 3), child.LocalPosition);
        Assert.Contains("is destroyed", Assert.Single(log.Lines));
        // A second Destroy must not bring a second destroyed call.
        child.Destroy();
        scene.Step();
        Assert.Equal(1, Calls.Count(call => call == "Child destroyed"));
    }

    [Fact]
    public void What_is_being_walked_may_be_destroyed()
    {
        var holder = scene.Add("Holder");
        Fill();
        // Children leave the list while it is being walked. The loops must neither throw nor skip
        // a child, or the list would not be empty afterwards.
        foreach (var child in holder.Children)
            child.Destroy();
        Assert.Empty(holder.Children);
        Fill();
        foreach (var witness in holder.GetAll<Witness>())
            witness.Node.Destroy();
        Assert.Empty(holder.Children);
        Fill();
        foreach (var component in holder.Children[0].Components)
            component.Destroy();
        foreach (var node in holder.AllBelow())
            node.DestroyNow();
        Assert.Empty(holder.Children);

        void Fill()
        {
            for (var i = 0; i < 3; i++)
                new Node("Child", holder).Add<Witness>();
        }
    }

    [Fact]
    public void Moving_to_another_parent_keeps_the_place_in_the_world_unless_told_otherwise()
    {
        var left = scene.Add("Left");
        left.LocalPosition = new Vector3(10, 0, 1);
        left.Turn = 90;
        left.Scale = new Vector2(2, 2);
        var item = new Node("Item", left) { LocalPosition = new Vector3(1, 0, 0) };
        // The item's (1, 0) is doubled by the scale to (2, 0), turned by 90 degrees to (0, 2) and
        // moved by (10, 0), giving (10, 2) at depth 1.
        Assert.True(Vector3.Distance(new Vector3(10, 2, 1), item.Position) < 1e-4);
        item.SetParent(null);
        Assert.True(Vector3.Distance(new Vector3(10, 2, 1), item.LocalPosition) < 1e-4);
        Assert.Equal(90, item.Turn, 3);
        // Without keepPlace the local values stay as they are, so the item's 90 degrees now add to
        // the parent's 90. The absolute value is taken because a half turn may read as 180 or
        // -180.
        item.SetParent(left, keepPlace: false);
        Assert.Equal(90, item.Turn, 3);
        Assert.Equal(180, MathF.Abs(item.WorldTurn), 3);
    }

    [Fact]
    public void A_half_turn_mirrors_what_is_below_and_leaves_depth_alone()
    {
        var hero = scene.Add("Hero");
        var wing = new Node("Wing", hero) { LocalPosition = new Vector3(1, 1, 0.5f) };
        hero.Angles = new Vector3(0, 180, 0);
        // A true half turn about the y axis would also flip z to -0.5; here only x changes sign.
        // The comparison is exact, so no rounding may remain either.
        Assert.Equal(new Vector3(-1, 1, 0.5f), wing.Position);
    }
}
