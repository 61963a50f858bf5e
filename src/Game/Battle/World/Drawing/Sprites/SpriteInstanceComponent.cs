namespace Vexa.Game.Battle;

/// <summary>Draws the entity as one of many plain sprites.</summary>
public struct SpriteInstanceComponent;
