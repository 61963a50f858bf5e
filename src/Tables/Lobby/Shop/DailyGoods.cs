namespace GameConfig.Shop;

public sealed class DailyGoods : BeanBase
{
    [Key]
    public int ID { get; init; }

    public DailyShopType ShopType { get; init; }

    public DailyShopGoodsWeight[] GoodsWeight { get; init; } = [];
}
