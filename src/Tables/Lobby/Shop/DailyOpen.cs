namespace GameConfig.Shop;

public sealed class DailyOpen : BeanBase
{
    [Key]
    public int ID { get; init; }

    public DailyShopType ShopType { get; init; }

    public int[] ADGetCDTimeArr { get; init; } = [];

    public int BuyTimes { get; init; }

    public string Desc { get; init; } = "";
}
