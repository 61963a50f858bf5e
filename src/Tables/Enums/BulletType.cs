namespace GameConfig.Enum;

public enum BulletType
{
    NORMAL = 0,
    PARABOLA = 1,
}
