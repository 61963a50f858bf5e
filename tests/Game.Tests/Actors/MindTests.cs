/*
 * Checks the order in which a behaviour tree enters, runs and leaves its parts, and how references
 * find an actor on a blackboard. The tree is built from nodes beneath nodes: Step plays back given
 * results and writes "+" and "-" with its name into Calls, while Gate opens and shuts at the
 * test's word. Think makes a part the root of the tree on the mind's node and steps the host.
 */
using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Actors;

namespace Vexa.Game.Tests.Actors;

/// <summary>How the parts of a mind run, whatever they do.</summary>
public sealed class MindTests : IDisposable
{
    /// <summary>
    /// Static because the steps are made by Add and know no test. The constructor empties it, so
    /// each test starts with a clean list.
    /// </summary>
    private static readonly List<string> Calls = [];

    private readonly HeadlessHost host = new();
    private readonly Node mind;

    public MindTests()
    {
        Calls.Clear();
        GameRun.Begin(host);
        mind = host.Scene.Add("Figure");
    }

    public void Dispose()
    {
        GameRun.End();
        host.Dispose();
    }

    [Fact]
    public void A_sequence_ends_with_a_failure_and_a_selector_with_anything_else()
    {
        var root = Add<TreeSelector>(mind, "any");
        var all = Add<TreeSequence>(root.Node, "all");
        Add<Step>(all.Node, "a").Results = [TreeResult.Running, TreeResult.Success];
        Add<Step>(all.Node, "b").Results = [TreeResult.Failure];
        Add<Step>(root.Node, "c").Results = [TreeResult.Success];
        Add<Step>(root.Node, "never");
        Think(root, 1);
        Assert.Equal(["+a"], Calls);
        // In this one step "a" succeeds, "b" begins and fails, the sequence fails with it, and the
        // selector goes on to "c". Its success ends the selector, so "never" is not entered.
        Think(root, 1);
        Assert.Equal(["+a", "-a", "+b", "-b", "+c", "-c"], Calls);
    }

    [Theory]
    [InlineData(false, "+a")]
    [InlineData(true, "+a -a")]
    public void A_condition_lets_its_part_begin_and_may_end_it(bool interrupts, string expected)
    {
        var condition = Add<Gate>(mind, "gate");
        condition.Interrupts = interrupts;
        Add<Step>(condition.Node, "a").Results = [TreeResult.Running];
        Think(condition, 1);
        Assert.Empty(Calls);
        condition.IsOpen = true;
        Think(condition, 1);
        // Shutting the gate leaves a running part alone unless Interrupts is set; then the part is
        // left, which adds "-a".
        condition.IsOpen = false;
        Think(condition, 2);
        Assert.Equal(expected.Split(' '), Calls);
    }

    [Fact]
    public void A_mind_that_is_switched_off_leaves_what_it_did()
    {
        var root = Add<TreeSequence>(mind, "all");
        Add<Step>(root.Node, "a").Results = [TreeResult.Running];
        Think(root, 1);
        // The step is still running, yet it must be left properly when the tree goes off.
        mind.Get<BehaviourTree>()!.On = false;
        host.StepSeconds(1);
        Assert.Equal(["+a", "-a"], Calls);
    }

    [Fact]
    public void A_reference_finds_its_actor_by_name_or_keeps_its_own()
    {
        var board = mind.Add<Blackboard>();
        var helper = mind.Add<BehaviorPlayerHelper>();
        var (named, fixedOne) = (KovraPlayerControlReference.Parse("Friend"), new KovraPlayerControlReference(ReferenceMode.Constant));
        // The named reference writes through to the board's variable, so it needs the board first.
        // The constant one holds its value itself.
        named.Board = board;
        (named.Value, fixedOne.Value) = (helper, helper);
        Assert.Same(helper, board.GetVariable<KovraPlayerControlVariable>("Friend").Value);
        Assert.Null(board.GetVariable<KovraPlayerControlVariable>("Player").Value);
        Assert.Equal((false, true), (named.isConstantValid, fixedOne.isConstantValid));
        helper.Destroy();
        // A destroyed helper reads as null through both references, and ValueEquals below treats
        // it as equal to null.
        Assert.Equal((null, null, false), (named.Value, fixedOne.Value, fixedOne.isConstantValid));
        Assert.True(KovraPlayerControlVariable.ValueEquals(helper, null));
    }

    private static T Add<T>(Node above, string name) where T : TreePart, new() => new Node(name, above).Add<T>();

    private void Think(TreePart root, int steps)
    {
        mind.GetOrAdd<BehaviourTree>().Root = root;
        for (var i = 0; i < steps; i++)
            host.Step();
    }

    private sealed class Step : TreePart
    {
        private int executed;

        public TreeResult[] Results { get; set; } = [];

        public override void OnEnter() => Calls.Add("+" + Node.Name);

        /// <summary>
        /// The last result repeats once the list is used up. An empty list would give the index -1
        /// and throw, so a step that is to run needs at least one result.
        /// </summary>
        public override TreeResult Execute() => Results[Math.Min(executed++, Results.Length - 1)];

        public override void OnExit() => Calls.Add("-" + Node.Name);
    }

    private sealed class Gate : TreeCondition
    {
        public bool IsOpen { get; set; }

        public override bool Check() => IsOpen;
    }
}
