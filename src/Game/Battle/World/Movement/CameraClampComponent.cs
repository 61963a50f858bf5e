namespace Vexa.Game.Battle;

/// <summary>Keeps the entity near the view: what leaves it on one side comes back on the other.</summary>
public struct CameraClampComponent;
