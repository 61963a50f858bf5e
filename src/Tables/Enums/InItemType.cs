namespace GameConfig.Enum;

[Flags]
public enum InItemType
{
    NONE = 0,
    NORMAL = 1,
    EXP = 2,
    COIN = 4,
    AUTO_PICK = 8,
    TIPS = 16,
    HAND = 32,
}
