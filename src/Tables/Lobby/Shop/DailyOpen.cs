namespace GameConfig.Shop;

/// <summary>A place of the daily shop; rows run from 1 without a gap.</summary>
public sealed class DailyOpen : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What is sold there.</summary>
    public DailyShopType ShopType { get; init; }

    /// <summary>Free takes of the day: minutes after the last one for an advert, below 0 at once.</summary>
    [Signed]
    public int[] ADGetCDTimeArr { get; init; } = [];

    /// <summary>Purchases a day.</summary>
    public int BuyTimes { get; init; }

    [Unused]
    public string Desc { get; init; } = "";
}
