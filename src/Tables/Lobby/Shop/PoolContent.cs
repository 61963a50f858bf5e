namespace GameConfig.Shop;

public sealed class PoolContent : BeanBase
{
    [Key]
    public int ID { get; init; }

    public DrawCardPoolType PoolType { get; init; }

    public PoolContentInfo[] PoolContentInfo { get; init; } = [];
}
