namespace GameConfig.Enum;

/// <summary>The picture that a monster's cast replaces.</summary>
public enum SkillReplaceType
{
    SKILL_CAST = 1,
    BULLET_CAST = 2,
    BULLET_HIT = 3,
    SCOND_BULLET_CAST = 4,
    SCOND_BULLET_HIT = 5,
    NULL = 6,
}
