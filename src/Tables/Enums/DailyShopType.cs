namespace GameConfig.Enum;

/// <summary>Types of place in the daily shop.</summary>
public enum DailyShopType
{
    Diamonds = 0,
    Drawing = 1,
    Equipment = 2,
    HeroShards = 3,
    SkinShards = 4,
}
