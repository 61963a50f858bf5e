namespace GameConfig.Enum;

public enum CompareMethod
{
    EQUAL = 0,
    GRATER = 1,
    LESS = 2,
    GRATER_EQUAL = 3,
    LESS_EQUAL = 4,
}
