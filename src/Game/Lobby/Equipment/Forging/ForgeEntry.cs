namespace Vexa.Game.Lobby;

/// <summary>Something that the forge could take, and how its cell stands out.</summary>
public readonly record struct ForgeEntry(int UID, EquipmentItemType Type, SynItemState Stage);
