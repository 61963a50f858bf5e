namespace Vexa.Game.UI;

/// <summary>What a button gives for an advert.</summary>
public enum AdsShowType
{
    AddEnegry = 0,
    PatrolFast = 1,
    ShopLowBox = 2,
    ShopHighBox = 3,
    ShopGoldCoin = 4,
    ShopDailyDiamonds = 5,
    Resurrection = 6,
    RecruitsReport = 7,
    PackLimited = 8,
    LimitedTimeGift = 9,
}
