namespace GameConfig.Internal;

/// <summary>Met after so many kills of elites and bosses.</summary>
public sealed class EffectCondSpecialKillsCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Kills.</summary>
    [AtLeast(1)]
    public int Count { get; init; }
}
