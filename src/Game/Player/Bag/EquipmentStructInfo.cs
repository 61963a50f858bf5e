using GameConfig.Declaring;

namespace Vexa.Game.Player;

/// <summary>A piece of equipment or a gem that a player owns.</summary>
public readonly record struct EquipmentStructInfo(int UID, [property: Row(nameof(Tables.TbExternalPropItem))] int ID, int Level, PropQuality Quality, int RandomPro, int Star = 0, int Limit = 0);
