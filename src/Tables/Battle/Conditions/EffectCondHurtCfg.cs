namespace GameConfig.Internal;

/// <summary>Met when the hero is hurt.</summary>
public sealed class EffectCondHurtCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Kind of damage that counts.</summary>
    public DamageType Type { get; init; }

    /// <summary>After so many times.</summary>
    [AtLeast(1)]
    public float Times { get; init; } = 1;

    /// <summary>The attacker must carry this buff.</summary>
    [Row(nameof(Tables.InEffectBuff), OrNone = true)]
    public int CastHaveBuffId { get; init; }
}
