namespace Vexa.Game.Battle;

/// <summary>Keeps the entity in view.</summary>
public struct CameraClampComponent;
