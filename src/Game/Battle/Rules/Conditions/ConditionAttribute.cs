namespace Vexa.Game.Battle.Rules;

/// <summary>The happenings that a condition watches.</summary>
public sealed class ConditionAttribute(params EffectConditionType[] kinds) : KindAttribute<EffectConditionType>(kinds);
