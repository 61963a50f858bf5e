namespace GameConfig.Enum;

public enum EmitterDir
{
    NONE = 0,
    DIRECTION = 1,
    FACE = 2,
    LOCKED = 3,
    LOCKED_IM = 4,
    FIXED_UP = 5,
    UN_DIRECTION = 6,
    LOCKED_PREDICTION = 7,
    JOYSTK_DIRECTION = 8,
    FIXED_LEFT = 9,
}
