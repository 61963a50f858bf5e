namespace GameConfig.Enum;

public enum RoadLimitType
{
    GUIDE = 1,
    AREA_CHAPTER = 2,
    ENDLESS = 3,
    BOSS1 = 4,
    BOSS2 = 5,
    BOSS3 = 6,
    BOSS4 = 7,
    BOSS5 = 8,
}
