namespace GameConfig.Shop;

public sealed class PoolOpen : BeanBase
{
    [Key]
    public int ID { get; init; }

    public DrawCardPoolType PoolType { get; init; }

    public int[] PriceRank { get; init; } = [];

    public string Desc { get; init; } = "";
}
