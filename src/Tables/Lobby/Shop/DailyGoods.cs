namespace GameConfig.Shop;

/// <summary>Kinds of goods for one type of place.</summary>
public sealed class DailyGoods : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The type.</summary>
    public DailyShopType ShopType { get; init; }

    /// <summary>The kinds.</summary>
    [Filled]
    public DailyShopGoodsWeight[] GoodsWeight { get; init; } = [];
}
