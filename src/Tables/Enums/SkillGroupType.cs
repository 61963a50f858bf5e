namespace GameConfig.Enum;

[Flags]
public enum SkillGroupType
{
    NORMAL = 1,
    PASSIVE = 2,
    HEIGHT = 4,
    DISPOSABLE = 8,
    COIN = 16,
    RESUME = 32,
    CONTRACT = 64,
}
