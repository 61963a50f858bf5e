namespace GameConfig.Enum;

public enum WarningType
{
    RANGE_CIRCLE = 1,
    RANGE_SQUARE = 2,
    DIRECTION = 3,
    NORMAL = 4,
    LOCK_HERO = 5,
    FACE_DIR = 6,
}
