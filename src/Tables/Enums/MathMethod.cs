namespace GameConfig.Enum;

public enum MathMethod
{
    ADD = 0,
    MUL = 1,
    EQUAL = 2,
    ADD_PARAMS = 3,
    ADD_TYPE_REPLACE_AND_PARAMS = 4,
}
