namespace GameConfig.Enum;

public enum AttributeMethod
{
    ADD = 0,
    MUL = 1,
}
