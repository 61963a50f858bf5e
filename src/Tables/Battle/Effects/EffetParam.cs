namespace GameConfig.Struct;

/// <summary>A number handed to an effect.</summary>
public sealed class EffetParam : BeanBase
{
    /// <summary>What the number is for.</summary>
    public EffectParamType Type { get; init; }

    /// <summary>The number; an extra duration is in seconds.</summary>
    [Signed]
    public float Value { get; init; }
}
