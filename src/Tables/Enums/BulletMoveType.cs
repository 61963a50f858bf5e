namespace GameConfig.Enum;

/// <summary>How a bullet moves.</summary>
public enum BulletMoveType
{
    /// <summary>Stays where it is.</summary>
    NONE = 0,

    /// <summary>Circles its owner.</summary>
    WHEEL_FOLLOW = 1,

    /// <summary>Flies straight.</summary>
    LINE = 2,

    /// <summary>Rises and falls.</summary>
    PARABOLA = 3,

    /// <summary>Flies out and comes back.</summary>
    GYRATION = 4,

    /// <summary>Flies a bow to somewhere ahead.</summary>
    CURVE = 5,

    /// <summary>Turns on its way.</summary>
    CEN_CURVE = 6,

    /// <summary>A ray to its target.</summary>
    LASER = 7,

    /// <summary>A ray that bounces off the screen's edges.</summary>
    LASER_REFLECT = 8,

    /// <summary>Hops from enemy to enemy.</summary>
    WHEEL_LOCKED = 9,

    /// <summary>Has no movement.</summary>
    [Unused]
    RECT_LASER = 10,

    /// <summary>Stays on its owner.</summary>
    FOLLOW = 11,

    /// <summary>Winds upwards.</summary>
    SNAKE = 12,

    /// <summary>Circles its owner wider and wider.</summary>
    SPIRAL = 13,

    /// <summary>Flies a bow to its target.</summary>
    LOCKED = 14,

    /// <summary>Homes in on an enemy.</summary>
    FOLLOW_ENEMY = 15,

    /// <summary>Is thrown in an arc to its target.</summary>
    THROW = 16,

    /// <summary>Has no movement.</summary>
    [Unused]
    FOLLOW_WEAPON = 17,

    /// <summary>Grows where it is.</summary>
    SCALE = 18,

    /// <summary>A hook that shoots out and comes back.</summary>
    HANGER = 19,

    /// <summary>Like a throw, pointing along its way.</summary>
    ARROW = 20,

    /// <summary>Stays on its owner and faces with him.</summary>
    DIR_FOLLOW = 21,
}
