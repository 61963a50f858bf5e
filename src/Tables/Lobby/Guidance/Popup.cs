namespace GameConfig.Player;

/// <summary>A window that comes by itself.</summary>
public sealed class Popup : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The window.</summary>
    public PopupViewType ViewType { get; init; }

    /// <summary>When it is thought of.</summary>
    [Between(1, 6)]
    public int ViewPopTime { get; init; }

    /// <summary>What must hold then.</summary>
    [Between(1, 10)]
    public int ShowCondition { get; init; }

    /// <summary>Lower ones come first.</summary>
    public int Priority { get; init; }

    [Unused]
    public int ViewLayer { get; init; }

    /// <summary>How often in a player's life; 0 sets no limit.</summary>
    public int MaxCount { get; init; }

    /// <summary>When it is shown.</summary>
    public int PopCondition { get; init; } = 1;

    [Unused]
    public PopupViewResetTime ResetTime { get; init; }
}
