namespace GameConfig.Enum;

[Flags]
public enum CollisionType
{
    NONE = 0,
    ENTER = 1,
    STAY = 2,
    EXIT = 4,
}
