namespace Vexa.Game.Battle;

/// <summary>Keeps the body inside the walkable area.</summary>
public struct MapLimitCompoenet;
