namespace GameConfig.Shop;

public sealed class DailyProp : BeanBase
{
    [Key]
    public int ID { get; init; }

    public DailyShopType ShopType { get; init; }

    public DailyShopPropWeight[] PropWeight { get; init; } = [];
}
