namespace Vexa.Game.Flow;

/// <summary>How far the weapon's cooldown has come, in seconds.</summary>
public readonly record struct HeroWeaponCD(float max, float current);
