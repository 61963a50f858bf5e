namespace GameConfig.Shop;

public sealed class PackLimitedGoods : BeanBase
{
    [Key]
    public int ID { get; init; }

    public LimitedType Type { get; init; }

    public bool ADGet { get; init; }

    public int ShopID { get; init; }

    public int More { get; init; }

    public PropInfo[] Props { get; init; } = [];
}
