namespace GameConfig.Struct;

/// <summary>A day of the calendar.</summary>
public sealed class SinInData : BeanBase
{
    [Unused]
    public int ID { get; init; }

    /// <summary>Its reward; each fifth day also fills the big chest.</summary>
    public PropInfo SignInRewards { get; init; } = new();

    /// <summary>Has a bright frame.</summary>
    public bool IsHighlight { get; init; }

    [Unused]
    public PropInfo BigRewards { get; init; } = new();
}
