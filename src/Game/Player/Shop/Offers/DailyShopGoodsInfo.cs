namespace Vexa.Game.Player;

/// <summary>A place of the daily shop, as it was filled today. The four indices are places in the lists of weights, from 1.</summary>
public sealed class DailyShopGoodsInfo
{
    public int ID { get; set; }
    public DailyShopType ShopType { get; set; }

    /// <summary>Free and advert takes of today.</summary>
    public int ADGetTimes { get; set; }
    public int BuyTimes { get; set; }
    public DateTime LastGetTimes { get; set; }
    public int GoodsIndex { get; set; }
    public int DiscountIndex { get; set; }
    public int PropIndex { get; set; }
    public int CountIndex { get; set; }
}

/// <summary>A place as its card shows it.</summary>
public readonly record struct DailyItemInfo(
    DailyShopType Type, int ID, float Discount, int TagSource, BuyItemInfo BuyItemInfo, int ADGetLeftTimes, DateTime NextADGetTime, int BuyGetLeftTimes, bool FreeGet);
