namespace Vexa.Game.Flow;

/// <summary>Events of the player's data.</summary>
public static class ModuleEvent
{
    /// <summary>Takes the <see cref="Player.PlayerFiled"/> and its new value.</summary>
    public static readonly EventId<PlayerFiled, int> PlayerOnFieldChange = new("ModuleEvent.PlayerOnFieldChange");
    /// <summary>Takes the change, the piece or item (0 when a place was emptied or pieces were used up), its place, and whether another piece follows there.</summary>
    public static readonly EventId<EquipmentChange, int, BackpackType, bool> EquipmentOnItemChange = new("EquipmentOnItemChange");
    /// <summary>Takes the new piece.</summary>
    public static readonly EventId<int> EquipmentOnReward = new("EquipmentOnReward");
    /// <summary>Takes the piece now worn and the one before.</summary>
    public static readonly EventId<int, int> EquipmentOnRelace = new("EquipmentOnRelace");
    /// <summary>Takes the group.</summary>
    public static readonly EventId<int> TaskGroupStateChange = new("TaskGroupStateChange");
    /// <summary>Takes the item's <see cref="GameConfig.External.PropItem"/>.</summary>
    public static readonly EventId<PropItem> OnUseFunctionItem = new("OnUseFunctionItem");
    /// <summary>A new player has come.</summary>
    public static readonly EventId FirstGameTrigger = new("FirstGameTrigger");
    /// <summary>The player is in the game.</summary>
    public static readonly EventId EnterGameTrigger = new("EnterGameTrigger");
    /// <summary>A new day has begun, while the player was away or before his eyes.</summary>
    public static readonly EventId NextDayTrigger = new("NextDayTrigger");
    /// <summary>The lobby is shown.</summary>
    public static readonly EventId BackToHomeTrigger = new("BackToHomeTrigger");
    public static readonly EventId PopupListStateChange = new("PopupListStateChange");
    /// <summary>The player may have chosen another hero.</summary>
    public static readonly EventId HeroChange = new("HeroChange");
    /// <summary>Takes the place (Vector2).</summary>
    public static readonly EventId<Vector2> OnLobbyHeroPositionChange = new("OnLobbyHeroPositionChange");
}
