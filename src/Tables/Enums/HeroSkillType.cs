namespace GameConfig.Enum;

/// <summary>How a hero's own skill works.</summary>
[Flags]
public enum HeroSkillType
{
    COMMON = 1,
    ACTIVE = 2,
    PASSIVE = 4,
}
