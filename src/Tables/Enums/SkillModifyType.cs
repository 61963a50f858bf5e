namespace GameConfig.Enum;

/// <summary>The property of a skill that is changed.</summary>
public enum SkillModifyType
{
    SKILL_MODIFY_CD = 1,
    SKILL_MODIFY_DAMAGE = 2,
    SKILL_MODIFY_EFFECT = 3,
    SKILL_MODIFY_EFFECT2 = 4,
    SKILL_MODIFY_NUM = 5,
}
