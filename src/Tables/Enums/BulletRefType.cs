namespace GameConfig.Enum;

[Flags]
public enum BulletRefType
{
    NONE = 0,
    MONSTER = 1,
    SCREEN = 2,
    NEUTRAL = 4,
}
