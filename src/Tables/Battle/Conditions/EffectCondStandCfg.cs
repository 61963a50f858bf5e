namespace GameConfig.Internal;

/// <summary>Met after standing still.</summary>
public sealed class EffectCondStandCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Whole seconds.</summary>
    [AtLeast(1)]
    public int Duration { get; init; }
}
