namespace GameConfig.Enum;

/// <summary>What a bullet is; only the normal kind exists.</summary>
public enum BulletType
{
    NORMAL = 0,
    [Unused]
    PARABOLA = 1,
}
