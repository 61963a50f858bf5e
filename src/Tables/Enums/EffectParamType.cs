namespace GameConfig.Enum;

/// <summary>What a number handed to an effect is for.</summary>
public enum EffectParamType
{
    /// <summary>The effect's main number.</summary>
    VALUE = 0,

    /// <summary>More seconds.</summary>
    EXT_DURATION = 1,

    /// <summary>A second number.</summary>
    VALUE2 = 2,
}
