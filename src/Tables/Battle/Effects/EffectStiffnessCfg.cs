namespace GameConfig.Internal;

/// <summary>Holds a unit still.</summary>
public sealed class EffectStiffnessCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Seconds.</summary>
    public float Duration { get; init; }
}
