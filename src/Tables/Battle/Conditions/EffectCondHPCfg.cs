namespace GameConfig.Internal;

/// <summary>Met by a unit's health.</summary>
public sealed class EffectCondHPCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>How it is compared.</summary>
    public CompareMethod Method { get; init; }

    /// <summary>Share of the full health, from 0 to 1.</summary>
    [Share]
    public float Value { get; init; }
}
