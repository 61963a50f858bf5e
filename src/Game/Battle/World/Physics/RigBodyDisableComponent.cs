namespace Vexa.Game.Battle;

/// <summary>The body pushes nobody and is pushed by nobody, as that of a flyer. It still moves and can be hit.</summary>
public struct RigBodyDisableComponent;
