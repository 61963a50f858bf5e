namespace GameConfig.Internal;

/// <summary>Met after so many kills.</summary>
public sealed class EffectCondKillsCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Kills.</summary>
    [AtLeast(1)]
    public int Count { get; init; }
}
