namespace Vexa.Game.Battle.Rules;

/// <summary>The way of casting that a class knows.</summary>
public sealed class SkillAttribute(params SkillType[] kinds) : KindAttribute<SkillType>(kinds);
