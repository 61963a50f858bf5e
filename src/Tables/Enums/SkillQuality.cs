namespace GameConfig.Enum;

public enum SkillQuality
{
    BLUE = 1,
    PURPLE = 2,
    RED = 3,
}
