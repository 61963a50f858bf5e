namespace GameConfig.Internal;

/// <summary>Met when an enemy gets one of these buffs.</summary>
public sealed class EffectCondEnemyGetBuffCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The buffs.</summary>
    [Row(nameof(Tables.InEffectBuff))]
    [Filled(Or = "it is never met")]
    public int[] Group { get; init; } = [];
}
