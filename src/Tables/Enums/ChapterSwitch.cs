namespace GameConfig.Enum;

/// <summary>What waits at a stop of the route.</summary>
public enum ChapterSwitch
{
    NO_HAVE = 0,
    EQUIP = 1,
    WEAPON = 2,
    MAGIC_EXP = 3,
    COIN = 4,
    CARD = 5,
}
