namespace GameConfig.Internal;

/// <summary>Repeats effects for a while, for the caster or for all his friends.</summary>
public sealed class EffectGroupCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What is repeated.</summary>
    [Filled(Or = "it does nothing")]
    public EffetInfo[] Effects { get; init; } = [];

    /// <summary>Seconds between two runs.</summary>
    public float Interval { get; init; }

    /// <summary>Seconds until it ends.</summary>
    [Above(0, Or = "it does nothing")]
    public float Duration { get; init; }

    /// <summary>For whom.</summary>
    public EffectGroupSelectType SelectType { get; init; } = EffectGroupSelectType.ME;
}
