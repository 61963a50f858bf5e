namespace GameConfig.Enum;

/// <summary>What a marker on the ground looks like and where it lies.</summary>
public enum WarningType
{
    RANGE_CIRCLE = 1,
    RANGE_SQUARE = 2,
    DIRECTION = 3,
    NORMAL = 4,
    LOCK_HERO = 5,
    FACE_DIR = 6,
}
