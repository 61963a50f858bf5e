namespace Vexa.Game.Battle;

/// <summary>Marks an effect that belongs to a buff.</summary>
public struct BuffEffectComponent;
