namespace GameConfig.Enum;

public enum BulletMoveType
{
    NONE = 0,
    WHEEL_FOLLOW = 1,
    LINE = 2,
    PARABOLA = 3,
    GYRATION = 4,
    CURVE = 5,
    CEN_CURVE = 6,
    LASER = 7,
    LASER_REFLECT = 8,
    WHEEL_LOCKED = 9,
    RECT_LASER = 10,
    FOLLOW = 11,
    SNAKE = 12,
    SPIRAL = 13,
    LOCKED = 14,
    FOLLOW_ENEMY = 15,
    THROW = 16,
    FOLLOW_WEAPON = 17,
    SCALE = 18,
    HANGER = 19,
    ARROW = 20,
    DIR_FOLLOW = 21,
}
