namespace GameConfig.Internal;

/// <summary>A heal.</summary>
public sealed class EffectCureCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Whether the bonuses for boxes apply.</summary>
    public CureType Type { get; init; } = CureType.NORMAL;

    /// <summary>Share of the caster's full health.</summary>
    [Share]
    public float Precent { get; init; }

    /// <summary>Health added to that.</summary>
    public float Value { get; init; }
}
