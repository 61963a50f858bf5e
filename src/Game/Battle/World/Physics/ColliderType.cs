namespace Vexa.Game.Battle;

/// <summary>Shape of a body.</summary>
public enum ColliderType : byte { Circle = 0, Rect = 1 }
