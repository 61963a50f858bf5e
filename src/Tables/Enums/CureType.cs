namespace GameConfig.Enum;

public enum CureType
{
    NORMAL = 1,
    BOX = 2,
}
