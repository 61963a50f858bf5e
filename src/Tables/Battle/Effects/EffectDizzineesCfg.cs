namespace GameConfig.Internal;

/// <summary>Stuns a unit.</summary>
public sealed class EffectDizzineesCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Seconds.</summary>
    public float Time { get; init; } = 1;
}
