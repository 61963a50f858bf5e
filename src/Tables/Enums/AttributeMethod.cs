namespace GameConfig.Enum;

/// <summary>How an attribute is changed.</summary>
public enum AttributeMethod
{
    ADD = 0,
    MUL = 1,
}
