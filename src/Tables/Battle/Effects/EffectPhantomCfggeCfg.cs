namespace GameConfig.Internal;

/// <summary>Summons copies that fight beside the caster.</summary>
public sealed class EffectPhantomCfggeCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Their share of his damage.</summary>
    [Share(100)]
    public float Pro { get; init; } = 1;

    /// <summary>What they are.</summary>
    [Row(nameof(Tables.InMonster))]
    public int MonsterId { get; init; }

    /// <summary>How many.</summary>
    [AtLeast(1)]
    public int Count { get; init; } = 1;
}
