namespace Vexa.Game.Player;

/// <summary>What has happened to a piece or an item of the bag.</summary>
public enum EquipmentChange
{
    /// <summary>It is worn now, or no longer.</summary>
    WearChange = 0,

    /// <summary>It came, left or became better.</summary>
    ItemCountChange = 1,

    /// <summary>There is more of something that was there already.</summary>
    AttributeChange = 2,
}
