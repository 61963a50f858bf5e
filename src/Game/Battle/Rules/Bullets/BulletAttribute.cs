namespace Vexa.Game.Battle.Rules;

/// <summary>The kinds of bullet that a class drives.</summary>
public sealed class BulletAttribute(params BulletType[] kinds) : KindAttribute<BulletType>(kinds);
