namespace GameConfig.Enum;

/// <summary>Colour of a skill's frame.</summary>
public enum SkillQuality
{
    BLUE = 1,
    PURPLE = 2,
    RED = 3,
}
