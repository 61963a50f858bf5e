namespace Vexa.Game.Battle;

/// <summary>How far the weapon's cooldown has come, in seconds.</summary>
public readonly record struct HeroWeaponCD(float max, float current);
