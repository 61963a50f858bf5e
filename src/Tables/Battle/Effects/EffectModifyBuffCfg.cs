namespace GameConfig.Internal;

/// <summary>Changes buffs for the rest of the battle.</summary>
public sealed class EffectModifyBuffCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The buffs.</summary>
    [Row(nameof(Tables.InEffectBuff))]
    [Filled(Or = "it changes nothing")]
    public int[] BuffIds { get; init; } = [];

    /// <summary>Seconds that they last longer.</summary>
    [Signed]
    public float Duration { get; init; }

    /// <summary>Effects that they get.</summary>
    public EffetInfo[] Effects { get; init; } = [];

    /// <summary>These take the place of their own.</summary>
    public bool EffectsIsReplace { get; init; }
}
