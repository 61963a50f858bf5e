namespace GameConfig.Enum;

/// <summary>How two numbers are compared.</summary>
public enum CompareMethod
{
    EQUAL = 0,
    GRATER = 1,
    LESS = 2,
    GRATER_EQUAL = 3,
    LESS_EQUAL = 4,
}
