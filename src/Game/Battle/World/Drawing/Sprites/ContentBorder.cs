namespace Vexa.Game.Battle;

/// <summary>The collision box that belongs to a picture: half its size, and how far its centre lies off.</summary>
public readonly record struct ContentBorder(Vector2 Size, Vector2 Offset);
