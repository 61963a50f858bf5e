namespace GameConfig.Internal;

/// <summary>Met when one of these buffs comes to the hero, or leaves him.</summary>
public sealed class EffectCondBuffCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The buffs.</summary>
    [Row(nameof(Tables.InEffectBuff))]
    [Filled(Or = "it is never met")]
    public int[] Group { get; init; } = [];
}
