namespace GameConfig.Enum;

/// <summary>The element of an attack.</summary>
public enum Element
{
    INVALID = 0,
    PHYSICS = 1,
    ICE = 2,
    FIRE = 3,
    FLASH = 4,
    POISON = 5,
    SACRED = 6,
}
