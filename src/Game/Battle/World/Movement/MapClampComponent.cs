namespace Vexa.Game.Battle;

/// <summary>Keeps the entity on the map.</summary>
public struct MapClampComponent;
