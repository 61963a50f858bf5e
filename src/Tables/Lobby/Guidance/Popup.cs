namespace GameConfig.Player;

public sealed class Popup : BeanBase
{
    [Key]
    public int ID { get; init; }

    public PopupViewType ViewType { get; init; }

    public int ViewPopTime { get; init; }

    public int ShowCondition { get; init; }

    public int Priority { get; init; }

    public int ViewLayer { get; init; }

    public int MaxCount { get; init; }

    public int PopCondition { get; init; }

    public PopupViewResetTime ResetTime { get; init; }
}
