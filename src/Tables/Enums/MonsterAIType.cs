namespace GameConfig.Enum;

public enum MonsterAIType
{
    NONE = 0,
    NORMAL = 1,
    RUSH = 2,
    REMOTELY = 3,
    SMART = 4,
    BRAINAI = 5,
}
