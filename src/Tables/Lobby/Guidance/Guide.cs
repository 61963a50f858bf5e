namespace GameConfig.Player;

/// <summary>A step of the tutorial.</summary>
public sealed class Guide : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its group; steps run by rising id.</summary>
    public int Group { get; init; }

    /// <summary>What starts the group.</summary>
    public GuideTriggerType TriggerType { get; init; }

    /// <summary>The event, player level or function that does.</summary>
    public float[] Parameter { get; init; } = [];

    /// <summary>How it ends.</summary>
    public GuideCompleteType CompleteType { get; init; }

    /// <summary>The event that ends it.</summary>
    public float[] CompleteParameter { get; init; } = [];

    /// <summary>The window that it opens.</summary>
    public GuideViewType ViewType { get; init; }

    /// <summary>What is announced, or where the hand points.</summary>
    public string[] ViewTypeParameter { get; init; } = [];

    /// <summary>Done before: 1, 3 and 4 go home, 2 goes to the supplies.</summary>
    [Between(0, 4)]
    public int BeforeExecute { get; init; }

    /// <summary>Done once the window is there: 1 lets pop-ups come.</summary>
    public int TriggerExecute { get; init; }

    /// <summary>Done at the end: 1 and 2 may offer the sign-in.</summary>
    public int CompleteExecute { get; init; }

    /// <summary>The step is passed over when the player has nothing left for it.</summary>
    public GuideNeed Needs { get; init; }

    /// <summary>What is said.</summary>
    [Row(nameof(Tables.LocalzationUI), OrNone = true)]
    public string Tip { get; init; } = "";

    /// <summary>Seconds for saying it.</summary>
    public float TipDuration { get; init; }

    /// <summary>Where it is said, as shares of the screen.</summary>
    [Between(-1, 1)]
    public Vector2 Offset { get; init; }

    /// <summary>Cannot be closed.</summary>
    public bool FreezeSkip { get; init; }
}
