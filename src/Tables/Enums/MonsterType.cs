namespace GameConfig.Enum;

public enum MonsterType
{
    NORMAL = 0,
    REMOTELY = 1,
    BOX = 2,
    ADVANCED = 3,
    ELITE = 4,
    BOSS1 = 5,
    BOSS2 = 6,
    BOSS3 = 7,
    NEUTRAL = 8,
    FRIEND = 9,
}
