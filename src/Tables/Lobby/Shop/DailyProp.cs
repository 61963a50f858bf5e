namespace GameConfig.Shop;

/// <summary>Goods for one type of place.</summary>
public sealed class DailyProp : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The type.</summary>
    public DailyShopType ShopType { get; init; }

    /// <summary>The goods.</summary>
    [Filled]
    public DailyShopPropWeight[] PropWeight { get; init; } = [];
}
