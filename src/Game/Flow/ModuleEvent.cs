using Vexa.Framework;

namespace Vexa.Game.Flow;

/// <summary>Events of the player's data.</summary>
public static class ModuleEvent
{
    /// <summary>Takes the <see cref="Player.PlayerFiled"/> and its new value.</summary>
    public static readonly int PlayerOnFieldChange = StringId.StringToHash("ModuleEvent.PlayerOnFieldChange");
    /// <summary>Takes an <c>EquipmentChange</c>, the piece, its <see cref="GameConfig.Enum.BackpackType"/>, and whether it replaces another.</summary>
    public static readonly int EquipmentOnItemChange = StringId.StringToHash("EquipmentOnItemChange");
    /// <summary>Takes the new piece.</summary>
    public static readonly int EquipmentOnReward = StringId.StringToHash("EquipmentOnReward");
    /// <summary>Takes the piece now worn and the one before.</summary>
    public static readonly int EquipmentOnRelace = StringId.StringToHash("EquipmentOnRelace");
    /// <summary>Takes the group.</summary>
    public static readonly int TaskGroupStateChange = StringId.StringToHash("TaskGroupStateChange");
    /// <summary>Takes the item's <see cref="GameConfig.External.PropItem"/>.</summary>
    public static readonly int OnUseFunctionItem = StringId.StringToHash("OnUseFunctionItem");
    /// <summary>A new player has come.</summary>
    public static readonly int FirstGameTrigger = StringId.StringToHash("FirstGameTrigger");
    /// <summary>The player is in the game.</summary>
    public static readonly int EnterGameTrigger = StringId.StringToHash("EnterGameTrigger");
    /// <summary>A new day has begun, while the player was away or before his eyes.</summary>
    public static readonly int NextDayTrigger = StringId.StringToHash("NextDayTrigger");
    /// <summary>The lobby is shown.</summary>
    public static readonly int BackToHomeTrigger = StringId.StringToHash("BackToHomeTrigger");
    public static readonly int PopupListStateChange = StringId.StringToHash("PopupListStateChange");
    /// <summary>The player may have chosen another hero.</summary>
    public static readonly int HeroChange = StringId.StringToHash("HeroChange");
    /// <summary>Takes the place (Vector2).</summary>
    public static readonly int OnLobbyHeroPositionChange = StringId.StringToHash("OnLobbyHeroPositionChange");
}
