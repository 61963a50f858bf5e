/*
 * Numbers the destinations from 1 to 12 without gaps and keeps 0, the default of an unset field,
 * for no destination.
 */
namespace GameConfig.Enum;

/// <summary>Places to which a button can lead.</summary>
public enum NavigateType
{
    None = 0,
    ShopDiamonds = 1,
    ShopGoldCoin = 2,
    ShopDailyShop = 3,
    ShopStartBox = 4,
    CombatSupplies = 5,
    Patrol = 6,
    ActivityLimitCardDraw = 7,
    SpecialGrowth = 8,
    LimitPurchasePackage = 9,
    ChapterPackage = 10,
    HeroShop = 11,
    ShopGem = 12,
}
