namespace GameConfig.Enum;

public enum SkillDoBySubType
{
    NORMAL = 0,
    DEF = 1,
    REMOTE_DEF = 2,
    ActiveSKILL = 3,
    FIRE_SKILL = 4,
    ICE_SKILL = 5,
    POISON_SKILL = 6,
    FLASH_SKILL = 7,
    HOLY_SKILL = 8,
}
