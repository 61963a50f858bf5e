namespace Vexa.Game.Actors;

/// <summary>Marks the place on a figure from which its shots start.</summary>
public sealed class WeaponPointHelper : Component;
