namespace GameConfig.Enum;

[Flags]
public enum ImmuneType
{
    ALL = -1,
    NONE = 0,
    BOMB = 1,
    STRIKE = 2,
    SLOW = 4,
    BLOOD = 8,
}
