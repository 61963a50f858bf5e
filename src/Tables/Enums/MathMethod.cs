namespace GameConfig.Enum;

/// <summary>How a skill's property is changed.</summary>
public enum MathMethod
{
    /// <summary>The value is added.</summary>
    ADD = 0,

    /// <summary>Multiplied by the value.</summary>
    MUL = 1,

    /// <summary>The value takes its place.</summary>
    EQUAL = 2,

    /// <summary>Effects of the same kind take the new numbers.</summary>
    ADD_PARAMS = 3,

    /// <summary>The single effect gets a twin of another kind.</summary>
    ADD_TYPE_REPLACE_AND_PARAMS = 4,
}
