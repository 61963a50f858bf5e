namespace Vexa.Game.Battle;

/// <summary>Draws the entity as a single sprite in its own colours.</summary>
public struct SpriteComponent;
