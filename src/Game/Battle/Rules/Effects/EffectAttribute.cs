namespace Vexa.Game.Battle.Rules;

/// <summary>The kinds of effect that a class carries out.</summary>
public sealed class EffectAttribute(params EffectType[] kinds) : KindAttribute<EffectType>(kinds);
