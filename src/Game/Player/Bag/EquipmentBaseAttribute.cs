namespace Vexa.Game.Player;

/// <summary>What a piece gives by itself, and the entries that its quality may open.</summary>
public readonly record struct EquipmentBaseAttribute(float HP, float DAMAGE, float PRO, EquipmentEntryInfo[] Entry);
