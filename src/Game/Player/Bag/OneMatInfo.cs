namespace Vexa.Game.Player;

/// <summary>One unit of a forging material, as a thing that can be chosen by itself.</summary>
public readonly record struct OneMatInfo(int TempUID, int ID);
