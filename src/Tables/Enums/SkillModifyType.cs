/*
 * Ties each kind of change to the table named in its Row attribute; members 3 and 4 share one
 * table, InModifySkillEffect.
 */
namespace GameConfig.Enum;

/// <summary>The property of a skill that is changed.</summary>
public enum SkillModifyType
{
    [Row(nameof(Tables.InModifySkillCD))]
    SKILL_MODIFY_CD = 1,

    [Row(nameof(Tables.InModifySkillDamage))]
    SKILL_MODIFY_DAMAGE = 2,

    [Row(nameof(Tables.InModifySkillEffect))]
    SKILL_MODIFY_EFFECT = 3,

    [Row(nameof(Tables.InModifySkillEffect))]
    SKILL_MODIFY_EFFECT2 = 4,

    [Row(nameof(Tables.InModifySkillNum))]
    SKILL_MODIFY_NUM = 5,
}
