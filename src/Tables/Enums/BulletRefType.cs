namespace GameConfig.Enum;

/// <summary>What a bullet bounces off.</summary>
[Flags]
public enum BulletRefType
{
    NONE = 0,
    MONSTER = 1,
    SCREEN = 2,
    NEUTRAL = 4,
}
