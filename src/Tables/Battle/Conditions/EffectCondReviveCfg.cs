namespace GameConfig.Internal;

/// <summary>Met after so many revives.</summary>
public sealed class EffectCondReviveCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Revives.</summary>
    [AtLeast(1)]
    public int Times { get; init; }
}
