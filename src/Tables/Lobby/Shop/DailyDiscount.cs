namespace GameConfig.Shop;

/// <summary>Discounts for one type of place.</summary>
public sealed class DailyDiscount : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The type.</summary>
    public DailyShopType ShopType { get; init; }

    /// <summary>The discounts.</summary>
    [Filled]
    public DailyShopDiscountWeight[] DiscountWeight { get; init; } = [];
}
