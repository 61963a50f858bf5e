namespace Vexa.Game.Battle.Rules;

/// <summary>The way of behaving that a class gives to monsters.</summary>
public sealed class MindAttribute(params MonsterAIType[] kinds) : KindAttribute<MonsterAIType>(kinds);
