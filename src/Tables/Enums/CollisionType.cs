namespace GameConfig.Enum;

/// <summary>The moments of a touch that count.</summary>
[Flags]
public enum CollisionType
{
    NONE = 0,
    ENTER = 1,
    STAY = 2,
    EXIT = 4,
}
