namespace GameConfig.Shop;

/// <summary>How likely each quality of a pool is.</summary>
public sealed class PoolQuality : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The pool's type.</summary>
    public DrawCardPoolType PoolType { get; init; }

    /// <summary>The qualities.</summary>
    [Filled]
    public PoolQualityWeight[] QualityWeigh { get; init; } = [];
}
