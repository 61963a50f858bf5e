namespace GameConfig.Internal;

/// <summary>Help for runs that fall behind with their skills.</summary>
public sealed class EXPCatchingUpCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Spans of time, in rising order.</summary>
    [Rising(nameof(ExpCatch.Time))]
    public ExpCatch[] Data { get; init; } = [];
}
