namespace Vexa.Game.Battle;

/// <summary>The body stands still, pushes nobody and is pushed by nobody.</summary>
public struct RigBodyDisableComponent;
