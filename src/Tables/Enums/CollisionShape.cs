namespace GameConfig.Enum;

public enum CollisionShape
{
    NONE = 0,
    CIRCLE = 1,
    RECT = 2,
}
