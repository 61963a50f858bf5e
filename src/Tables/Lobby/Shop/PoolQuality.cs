namespace GameConfig.Shop;

public sealed class PoolQuality : BeanBase
{
    [Key]
    public int ID { get; init; }

    public DrawCardPoolType PoolType { get; init; }

    public PoolQualityWeight[] QualityWeigh { get; init; } = [];
}
