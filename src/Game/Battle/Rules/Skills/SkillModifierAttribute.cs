namespace Vexa.Game.Battle.Rules;

/// <summary>The property of a skill that a modifier changes.</summary>
public sealed class SkillModifierAttribute(params SkillModifyType[] kinds) : KindAttribute<SkillModifyType>(kinds);
