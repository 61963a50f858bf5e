namespace Vexa.Game.Lobby;

/// <summary>Why an item is shown in detail.</summary>
public enum ShowPropType
{
    /// <summary>The player has it.</summary>
    Equipment = 0,

    /// <summary>It is for sale.</summary>
    Buy = 1,
    Bubble = 2,

    /// <summary>The best of what can be drawn.</summary>
    PoolSPreView = 3,
    BubbleProp = 4,

    /// <summary>All that can be drawn from a pool.</summary>
    PoolContent = 5,

    /// <summary>The player does not have it.</summary>
    EquipmentShow = 6,
    Gem = 7,
}
