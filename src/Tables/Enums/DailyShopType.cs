namespace GameConfig.Enum;

public enum DailyShopType
{
    Diamonds = 0,
    Drawing = 1,
    Equipment = 2,
    HeroShards = 3,
    SkinShards = 4,
}
