/*
 * Changes a skill's cooldown, damage ratio or number of charges by one value from a row. Each
 * class reads the row from the table of its own property, and Modify then works on the number in
 * place.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Changes a number of a skill.</summary>
public abstract class SkillNumberModifier : SkillModifyBase
{
    protected SkillNumberChange config { get; set; } = null!;

    /// <summary>
    /// With a value of 2, ADD turns 10 into 12 and MUL turns it into 20; other methods change
    /// nothing.
    /// </summary>
    public override void Modify(ref float value) => value = config.Method switch
    {
        MathMethod.ADD => value + config.Value,
        MathMethod.MUL => value * config.Value,
        _ => value,
    };
}

[SkillModifier(SkillModifyType.SKILL_MODIFY_CD)]
public sealed class SkillModifyCD : SkillNumberModifier
{
    protected override void ReadRow(int id) => config = Rows.InModifySkillCD.Get(id);
}

[SkillModifier(SkillModifyType.SKILL_MODIFY_DAMAGE)]
public sealed class SkillModifyDamageRatio : SkillNumberModifier
{
    protected override void ReadRow(int id) => config = Rows.InModifySkillDamage.Get(id);
}

/// <summary>More casts saved up, or another number of them.</summary>
[SkillModifier(SkillModifyType.SKILL_MODIFY_NUM)]
public sealed class SkillModifyNum : SkillNumberModifier
{
    /// <summary>
    /// Unlike the base, EQUAL sets the number outright, and MUL has no effect.
    /// </summary>
    public override void Modify(ref float value) => value = config.Method switch
    {
        MathMethod.ADD => value + config.Value,
        MathMethod.EQUAL => config.Value,
        _ => value,
    };

    protected override void ReadRow(int id) => config = Rows.InModifySkillNum.Get(id);
}
