using System.Collections;

namespace Vexa.Engine;

/// <summary>The tree of nodes, and the step that moves everything in it.</summary>
public sealed class Scene : IDisposable
{
    [ThreadStatic] private static bool isTearingDown;

    private readonly Node root;
    private readonly Dictionary<Type, SceneSystem> systems = [];
    private readonly List<Action>[] joined = [.. Enum.GetValues<StepPhase>().Select(_ => new List<Action>())];
    private readonly FrameList fixedCalls = new(static component => component.RunFixed());
    private readonly FrameList frameCalls = new(static component => component.RunFrame());
    private readonly FrameList lateCalls = new(static component => component.RunLate());
    private readonly List<SceneObject> graves = [];
    private List<Component> awaitingStart = [];
    private List<Component> starting = [];
    private bool hasDestroyedCallers;

    public Scene()
    {
        Routines = new RoutineRunner(this);
        root = Node.MakeRoot(this);
    }

    public Clocks Clocks { get; } = new();

    public Input Input { get; } = new();

    public Answers Answers { get; } = new();

    /// <summary>The top-level nodes, in order.</summary>
    public IReadOnlyList<Node> Roots => root.Children;

    /// <summary>Counts the steps made so far.</summary>
    public long StepNumber { get; private set; }

    /// <summary>All nodes in the tree, hidden ones too.</summary>
    public int NodeCount => root.Walk().Count();

    internal static bool IsTearingDown => isTearingDown;

    internal Node RootNode => root;

    internal RoutineRunner Routines { get; }

    /// <summary>A new node: active, on the top level, at the origin.</summary>
    public Node Add(string name) => Add(new Node(name));

    /// <summary>Places a node that stood outside any scene on the top level.</summary>
    public T Add<T>(T node) where T : Node
    {
        node.SetParent(root, keepPlace: false);
        return node;
    }

    /// <summary>The scene's own part of that type, made at the first call.</summary>
    public T System<T>() where T : SceneSystem, new()
    {
        if (systems.TryGetValue(typeof(T), out var known))
            return (T)known;
        var system = new T { Scene = this };
        systems.Add(typeof(T), system);
        system.Join();
        return system;
    }

    /// <summary>Runs an action in each step, at that phase, after those that joined before.</summary>
    public void At(StepPhase phase, Action action) => joined[(int)phase].Add(action);

    /// <summary>Runs a sequence that belongs to no node and ends only by itself.</summary>
    public Routine Start(IEnumerator sequence) => Routines.Start(sequence, null);

    /// <summary>The first active node of that name, depth first.</summary>
    public Node? Find(string name) => root.Walk(includeHidden: false).FirstOrDefault(node => node.Name == name);

    /// <summary>The first component of that type on an active node, depth first.</summary>
    public T? Find<T>() where T : class
    {
        foreach (var node in root.Walk(includeHidden: false))
        {
            if (node.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    public IEnumerable<T> FindAll<T>() where T : class =>
        [.. root.Walk(includeHidden: false).SelectMany(static node => node.Components.OfType<T>())];

    /// <summary>Destroys what does not survive a change of scene.</summary>
    public void Clear()
    {
        foreach (var node in root.Children.Where(static node => !node.SurvivesSceneChange).ToArray())
            node.DestroyNow();
    }

    /// <summary>Moves everything on by 1/48 s of game time; the wall clock may have gone further.</summary>
    public void Step(double realSeconds = Clocks.StepSeconds)
    {
        StepNumber++;
        var fixedSteps = Clocks.Advance(realSeconds);
        Input.BeginStep();
        Answers.BeginStep();
        Join(StepPhase.Pointers);
        Answers.Deliver();
        Join(StepPhase.Answers);
        StartNewcomers();
        for (var i = 0; i < fixedSteps; i++)
            FixedStep();
        frameCalls.Run();
        Routines.Run(RoutinePhase.Frame);
        Join(StepPhase.Tweens);
        Join(StepPhase.Animators);
        Join(StepPhase.Particles);
        lateCalls.Run();
        Join(StepPhase.Layout);
        Join(StepPhase.Draw);
        Routines.Run(RoutinePhase.EndOfFrame);
        Join(StepPhase.EndOfFrame);
        Bury();
        Join(StepPhase.Preferences);
    }

    public void Dispose()
    {
        foreach (var node in root.Children.ToArray())
            node.DestroyNow();
        Bury();
        foreach (var system in systems.Values)
            system.Close();
        Answers.Dispose();
    }

    internal void AwaitStart(Component component)
    {
        if (component.IsWaitingForStart)
            return;
        component.IsWaitingForStart = true;
        awaitingStart.Add(component);
    }

    internal void AddToGrave(SceneObject item) => graves.Add(item);

    internal void Release(Node node)
    {
        Routines.StopAllOf(node);
        foreach (var system in systems.Values)
            system.Release(node);
    }

    /// <summary>Runs the last calls of a destroyed node or component, parents first.</summary>
    internal void BuryNow(SceneObject item)
    {
        var outer = isTearingDown;
        isTearingDown = true;
        if (item is Component component)
        {
            Routines.StopAll(component);
            component.Bury();
            component.BuryForGood();
        }
        else
        {
            BuryTree((Node)item);
        }
        isTearingDown = outer;
        hasDestroyedCallers = true;
    }

    private void BuryTree(Node top)
    {
        Node[] nodes = [top, .. top.Walk()];
        foreach (var node in nodes)
        {
            Release(node);
            foreach (var component in node.ComponentsAsLeft)
                component.Bury();
        }
        foreach (var node in nodes)
        {
            foreach (var component in node.ComponentsAsLeft)
                component.BuryForGood();
        }
    }

    private void Bury()
    {
        for (var i = 0; i < graves.Count; i++)
            BuryNow(graves[i]);
        graves.Clear();
        if (!hasDestroyedCallers)
            return;
        hasDestroyedCallers = false;
        fixedCalls.DropDestroyed();
        frameCalls.DropDestroyed();
        lateCalls.DropDestroyed();
    }

    private void FixedStep()
    {
        Clocks.TickFixed();
        fixedCalls.Run();
        Join(StepPhase.Fixed);
        Routines.Run(RoutinePhase.FixedStep);
        Join(StepPhase.Contacts);
    }

    private void StartNewcomers()
    {
        (starting, awaitingStart) = (awaitingStart, starting);
        foreach (var component in starting)
        {
            component.IsWaitingForStart = false;
            if (!component.IsShown || component.IsStarted)
                continue;
            component.IsStarted = true;
            var hooks = Hooks.Of(component.GetType());
            if (hooks.Fixed)
                fixedCalls.Add(hooks.Order, component);
            if (hooks.Frame)
                frameCalls.Add(hooks.Order, component);
            if (hooks.Late)
                lateCalls.Add(hooks.Order, component);
            component.RunStarted();
        }
        starting.Clear();
    }

    private void Join(StepPhase phase)
    {
        var actions = joined[(int)phase];
        for (var i = 0; i < actions.Count; i++)
            actions[i].Raise();
    }
}
