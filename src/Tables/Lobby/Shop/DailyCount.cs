namespace GameConfig.Shop;

/// <summary>Amounts for one type of place.</summary>
public sealed class DailyCount : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The type.</summary>
    public DailyShopType ShopType { get; init; }

    /// <summary>The amounts.</summary>
    [Filled]
    public DailyShopCountWeight[] CountWeight { get; init; } = [];
}
