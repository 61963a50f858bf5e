namespace Vexa.Game.Actors;

/// <summary>An actor on the blackboard.</summary>
public sealed class KovraPlayerControlVariable
{
    public BehaviorPlayerHelper? Value { get; set; }

    /// <summary>Two that are missing or gone are the same.</summary>
    public static bool ValueEquals(BehaviorPlayerHelper? one, BehaviorPlayerHelper? other) => ReferenceEquals(one.OrNone(), other.OrNone());
}

/// <summary>How a part of a mind comes by its actor.</summary>
public enum ReferenceMode { Variable, Constant }

/// <summary>An actor, either fixed or by the name that it has on the blackboard.</summary>
public sealed class KovraPlayerControlReference(ReferenceMode mode)
{
    private const string UsualName = "Player";

    private BehaviorPlayerHelper? constant;

    public KovraPlayerControlReference() : this(ReferenceMode.Variable) { }

    [Setting] public string Name { get; set; } = UsualName;

    public Blackboard? Board { get; set; }

    public bool isConstantValid => constant.Exists();

    public BehaviorPlayerHelper? Value
    {
        get => (mode == ReferenceMode.Constant ? constant : Variable?.Value).OrNone();
        set
        {
            if (mode == ReferenceMode.Constant)
                constant = value;
            else if (Variable is { } variable)
                variable.Value = value;
        }
    }

    private KovraPlayerControlVariable? Variable => Board.OrNone()?.GetVariable<KovraPlayerControlVariable>(Name);

    /// <summary>The actor of a mind that asks; none before it has one.</summary>
    internal KovraPlayerControl? ActorFor(TreePart part)
    {
        if (!Board.Exists())
            Board = part.Node.GetAbove<Blackboard>();
        return Value?.value is { IsActivity: true } actor ? actor : null;
    }

    /// <summary>Reads what a template writes: the name on the blackboard.</summary>
    public static KovraPlayerControlReference Parse(string name) => new() { Name = name };
}
