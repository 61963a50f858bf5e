namespace GameConfig.Enum;

/// <summary>The shape of a body.</summary>
public enum CollisionShape
{
    NONE = 0,
    CIRCLE = 1,
    RECT = 2,
}
