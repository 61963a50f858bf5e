namespace Vexa.Game.Battle;

/// <summary>Marks a monster that is being removed.</summary>
public struct DieDelayRemoveComponent;
