namespace GameConfig.Internal;

/// <summary>Met after standing still.</summary>
public sealed class EffectCondStandCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Whole seconds.</summary>
    public int Duration { get; init; }
}
