namespace GameConfig.Enum;

/// <summary>How a weapon finds its direction.</summary>
public enum WeaponAimType
{
    LOCKED = 1,
    LOCKED_FACE = 2,
    DIRECTION = 3,
    DIRECTION_FACE = 4,
}
