namespace GameConfig.Shop;

public sealed class DailyCount : BeanBase
{
    [Key]
    public int ID { get; init; }

    public DailyShopType ShopType { get; init; }

    public DailyShopCountWeight[] CountWeight { get; init; } = [];
}
