namespace Vexa.Game.Battle.Rules;

/// <summary>
/// A mind written as a template: each node below is a state, whose components say what is done in it and what leads out of
/// it. The first state is the one that it begins with.
/// </summary>
public abstract class AIBrain : Component
{
    private readonly List<AIState> states = [];
    private AIState? current;
    private float sinceDecisions;

    /// <summary>Seconds between two looks at what leads out of a state.</summary>
    [Setting] public float DecisionInterval { get; set; } = 0.1f;

    /// <summary>Seconds in the present state.</summary>
    public float TimeInThisState { get; private set; }

    /// <summary>The present state's name; none before the first step.</summary>
    public string? State => current?.Name;

    /// <summary>Lets it act and decide; time is the battle's.</summary>
    public virtual void Step(float dt)
    {
        if (current is null)
            Begin();
        TimeInThisState += dt;
        sinceDecisions += dt;
        foreach (var action in current!.Actions)
            action.PerformAction();
        if (sinceDecisions < DecisionInterval)
            return;
        sinceDecisions = 0;
        foreach (var decision in current.Decisions)
        {
            if ((decision.Decide() ? decision.Then : decision.Otherwise) is not { Length: > 0 } next)
                continue;
            Go(next);
            return;
        }
    }

    /// <summary>Leaves its state, and forgets where it was.</summary>
    protected void Leave()
    {
        foreach (var action in current?.Actions ?? [])
            action.OnExitState();
        current = null;
    }

    private void Begin()
    {
        states.Clear();
        foreach (var node in Node.Children)
            states.Add(new AIState(node.Name, [.. node.GetAll<VexaAIActionBase>()], [.. node.GetAll<VexaAIDecisionBase>()]));
        Enter(states[0]);
    }

    private void Go(string name)
    {
        var next = states.Find(state => state.Name == name)
            ?? throw new InvalidOperationException($"{Node.PathInTree} has no state \"{name}\", only {string.Join(", ", states.Select(static state => state.Name))}.");
        Leave();
        Enter(next);
    }

    private void Enter(AIState state)
    {
        current = state;
        (TimeInThisState, sinceDecisions) = (0, 0);
        foreach (var decision in state.Decisions)
            decision.OnEnterState();
        foreach (var action in state.Actions)
            action.OnEnterState();
    }

    private sealed record AIState(string Name, VexaAIActionBase[] Actions, VexaAIDecisionBase[] Decisions);
}

/// <summary>Part of a state of a brain.</summary>
public abstract class AIPart : Component
{
    protected VexaAIBrain vexaAIBrain => Node.GetAbove<VexaAIBrain>()!;

    protected static GameBattleManager Battle => GameBattleManager.Instance;

    protected static Services.HeroService Hero => Battle.SceService.HeroService;

    protected static Chance Luck => MathCommonFunction.General;

    public virtual void OnEnterState() { }
}

/// <summary>What is done in a state.</summary>
public abstract class VexaAIActionBase : AIPart
{
    public virtual void PerformAction() { }

    public virtual void OnExitState() { }
}

/// <summary>What leads out of a state.</summary>
public abstract class VexaAIDecisionBase : AIPart
{
    /// <summary>The state to take when it holds; none stays.</summary>
    [Setting] public string Then { get; set; } = "";

    /// <summary>The state to take when it doesn't hold; none stays.</summary>
    [Setting] public string Otherwise { get; set; } = "";

    public abstract bool Decide();
}
