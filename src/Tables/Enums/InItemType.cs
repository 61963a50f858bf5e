namespace GameConfig.Enum;

/// <summary>How a pick-up behaves.</summary>
[Flags]
public enum InItemType
{
    /// <summary>Nothing special.</summary>
    NONE = 0,

    /// <summary>Counts as a used item.</summary>
    NORMAL = 1,

    /// <summary>Experience; drops only by chance.</summary>
    EXP = 2,

    /// <summary>Coins.</summary>
    COIN = 4,

    /// <summary>Flies to the hero from anywhere.</summary>
    AUTO_PICK = 8,

    /// <summary>An arrow at the screen's edge shows the way.</summary>
    TIPS = 16,

    /// <summary>Is taken by hand.</summary>
    HAND = 32,
}
