namespace GameConfig.Internal;

/// <summary>Brings the caster back to life.</summary>
public sealed class EffectReviveCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Health share that he comes back with.</summary>
    [Share]
    [Above(0, Or = "he dies at once")]
    public float HealPre { get; init; } = 1;

    /// <summary>Shown when it starts.</summary>
    [Optional]
    [Asset("Prefab/Effect/{0}")]
    public Resource? Res { get; init; }

    /// <summary>What he gets besides.</summary>
    public EffetInfo[] Effects { get; init; } = [];

    /// <summary>Seconds that it takes.</summary>
    public float Delay { get; init; }
}
