/*
 * Follows procedures, the states of the game's main state machine, from their start by name to
 * shutdown, and then tests state machines directly. Place puts a configured ProcedureComponent
 * into the scene; stepping frames makes it create the listed types, initialise them and enter the
 * entrance. First and Second write their callbacks into a shared static list, and the tests
 * compare its order. The last test needs no frames, as it calls FsmManager itself.
 */
using Vexa.Engine;

namespace Vexa.Framework.Tests;

public sealed class ProcedureTests : GameFixture
{
    /// <summary>
    /// Static because the component creates the procedures from their type names, which leaves no
    /// way to hand them a list. The constructor empties it, as it would otherwise carry lines over
    /// from the previous test.
    /// </summary>
    private static readonly List<string> Calls = [];

    public ProcedureTests() => Calls.Clear();

    /// <summary>
    /// GetType().Name is used so that Second, which inherits these callbacks, reports under its own
    /// name. First leaves for Second at its first update.
    /// </summary>
    private class First : ProcedureBase
    {
        protected override void OnInit(IFsm<IProcedureManager> fsm) => Calls.Add($"init {GetType().Name}");
        protected override void OnEnter(IFsm<IProcedureManager> fsm) => Calls.Add($"enter {GetType().Name}");
        protected override void OnLeave(IFsm<IProcedureManager> fsm, bool isShutdown) => Calls.Add($"leave {GetType().Name} {isShutdown}");
        protected override void OnUpdate(IFsm<IProcedureManager> fsm, float elapseSeconds, float realElapseSeconds) => ChangeState<Second>(fsm);
    }

    private sealed class Second : First
    {
        /// <summary>
        /// Replaces the change of state, so the machine comes to rest in Second.
        /// </summary>
        protected override void OnUpdate(IFsm<IProcedureManager> fsm, float elapseSeconds, float realElapseSeconds) => Calls.Add("update");
    }

    [Fact]
    public void The_entrance_opens_at_the_end_of_the_first_frame_and_each_procedure_calls_the_next()
    {
        Place(typeof(First).FullName!, typeof(Second).FullName!, typeof(First).FullName!);
        Steps(1);
        // Initialisation follows the order of the list, not the entrance, and is complete before
        // the entrance is entered.
        Assert.Equal(["init Second", "init First", "enter First"], Calls);
        // The first of these frames updates First, which changes to Second; the second frame
        // updates Second. Second has therefore been running for one frame of 1/48 s.
        Steps(2);
        Assert.Equal(["leave First False", "enter Second", "update"], Calls.Skip(3));
        Assert.IsType<Second>(ProcedureComponent.Instance.CurrentProcedure);
        Assert.Equal(1 / 48f, ProcedureComponent.Instance.CurrentProcedureTime, 1e-6f);
        GameRun.End();
        // Shutdown also leaves the current state, with true to tell it from a normal change.
        Assert.Equal("leave Second True", Calls[^1]);
        Assert.Empty(Complaints);
    }

    /// <summary>
    /// The entrance is missing from an empty list, missing from a filled one, or listed without
    /// such a type existing. In the last case First comes before the bad name and is still not
    /// initialised, so the names are resolved before any procedure starts. One complaint after
    /// three frames shows that the start is not retried.
    /// </summary>
    [Theory]
    [InlineData("Entrance procedure is invalid.", "Missing")]
    [InlineData("Entrance procedure is invalid.", "Missing", "Vexa.Framework.Tests.ProcedureTests+Second")]
    [InlineData("Can not find procedure type 'Misspelt'.", "Misspelt", "Vexa.Framework.Tests.ProcedureTests+First", "Misspelt")]
    public void A_wrong_list_stops_the_start_with_a_clear_line(string complaint, string entrance, params string[] names)
    {
        Place(entrance, names);
        Steps(3);
        Assert.Equal(complaint, Assert.Single(Complaints));
        Assert.Empty(Calls);
        Assert.Equal("You must initialize procedure first.",
            Assert.Throws<FrameworkException>(() => ProcedureComponent.Instance.CurrentProcedure).Message);
    }

    /// <summary>
    /// A machine is known by its owner type's full name, with a dot and its own name if it has one.
    /// Names must be unique, a machine holds one state per type, and it must be started exactly
    /// once before states can change.
    /// </summary>
    [Fact]
    public void Machines_are_known_by_owner_and_name_and_refuse_wrong_use()
    {
        var machines = FsmManager.Instance;
        var fsm = machines.CreateFsm<IProcedureManager>("night", ProcedureManager.Instance, new First(), new Second());
        var name = typeof(IProcedureManager).FullName + ".night";
        Assert.Equal(name, fsm.FullName);
        Refuses("Current state is invalid.", () => fsm.ChangeState<Second>());
        fsm.Start<Second>();
        Refuses("FSM is running, can not start again.", () => fsm.Start<First>());
        Refuses($"Already exist FSM '{name}'.", () => machines.CreateFsm<IProcedureManager>("night", ProcedureManager.Instance, new First()));
        Refuses($"FSM '{typeof(IProcedureManager).FullName}' state '{typeof(First).FullName}' is already exist.",
            () => machines.CreateFsm<IProcedureManager>(ProcedureManager.Instance, new First(), new First()));
        Refuses("State type 'System.String' is invalid.", () => fsm.HasState(typeof(string)));
        Assert.False(fsm.HasData("a"));
        fsm.SetData("a", 5);
        // Data names are case-sensitive: "a" is found and "A" is not.
        Assert.Equal((5, false), (fsm.GetData<int>("a"), fsm.HasData("A")));
        Assert.True(machines.DestroyFsm<IProcedureManager>("night"));
        Assert.False(machines.DestroyFsm<IProcedureManager>("night"));
        Assert.True(fsm.IsDestroyed);

        // The refusals share one exception type, so the message is compared to prove which rule
        // was hit.
        static void Refuses(string message, Action action) =>
            Assert.Equal(message, Assert.Throws<FrameworkException>(action).Message);
    }

    private void Place(string entrance, params string[] names)
    {
        var node = new Node("Launch");
        // Configured before the node joins the scene, so that the component has its list when its
        // first frame comes.
        node.Add<ProcedureComponent>().Configure(entrance, names);
        Scene.Add(node);
    }
}
