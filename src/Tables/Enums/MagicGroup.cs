namespace GameConfig.Enum;

/// <summary>The kind of a magic card.</summary>
public enum MagicGroup
{
    COMMON = 0,
    FIRE = 1,
    ICE = 2,
    POISON = 3,
    FLASH = 4,
    HOLY = 5,
    PHYS = 6,
}
