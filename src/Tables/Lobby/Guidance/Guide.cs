namespace GameConfig.Player;

public sealed class Guide : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Group { get; init; }

    public GuideTriggerType TriggerType { get; init; }

    public float[] Parameter { get; init; } = [];

    public GuideCompleteType CompleteType { get; init; }

    public float[] CompleteParameter { get; init; } = [];

    public GuideViewType ViewType { get; init; }

    public string[] ViewTypeParameter { get; init; } = [];

    public int BeforeExecute { get; init; }

    public int TriggerExecute { get; init; }

    public int CompleteExecute { get; init; }

    public string Tip { get; init; } = "";

    public float TipDuration { get; init; }

    public Vector2 Offset { get; init; }

    public bool FreezeSkip { get; init; }
}
