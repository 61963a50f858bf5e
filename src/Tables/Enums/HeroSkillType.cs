namespace GameConfig.Enum;

[Flags]
public enum HeroSkillType
{
    COMMON = 1,
    ACTIVE = 2,
    PASSIVE = 4,
}
