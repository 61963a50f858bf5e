namespace GameConfig.Enum;

public enum DamageType
{
    ALL = 0,
    BULLET = 1,
    COLLISION = 2,
    OTHER = 3,
}
