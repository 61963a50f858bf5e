namespace GameConfig.Enum;

public enum SkillType
{
    NORMAL = 0,
    PASSIVE = 1,
    ONCE = 2,
    WEAPON_ENERGY = 3,
    WEAPON = 4,
    ANIMATION = 5,
    HERO_ACTIVE = 6,
    LOOP_CHECK_ANIMATION = 7,
    HERO_ACTIVE_ONCE = 8,
}
