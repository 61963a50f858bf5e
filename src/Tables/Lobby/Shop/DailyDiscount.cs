namespace GameConfig.Shop;

public sealed class DailyDiscount : BeanBase
{
    [Key]
    public int ID { get; init; }

    public DailyShopType ShopType { get; init; }

    public DailyShopDiscountWeight[] DiscountWeight { get; init; } = [];
}
