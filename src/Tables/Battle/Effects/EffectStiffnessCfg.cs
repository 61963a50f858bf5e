namespace GameConfig.Internal;

/// <summary>Holds a unit still.</summary>
public sealed class EffectStiffnessCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Seconds.</summary>
    [Above(0)]
    public float Duration { get; init; }
}
