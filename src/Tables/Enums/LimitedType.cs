namespace GameConfig.Enum;

public enum LimitedType
{
    Day = 0,
    Week = 1,
    Month = 2,
}
