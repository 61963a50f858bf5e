namespace Vexa.Game.Battle.Rules;

/// <summary>The way of flying that a class knows.</summary>
public sealed class FlightAttribute(params BulletMoveType[] kinds) : KindAttribute<BulletMoveType>(kinds);
