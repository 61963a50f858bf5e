namespace GameConfig.Enum;

/// <summary>What cannot harm a monster.</summary>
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
