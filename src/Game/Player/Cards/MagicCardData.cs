using GameConfig.Declaring;

namespace Vexa.Game.Player;

/// <summary>The player's magic cards and the groups that he carries them in.</summary>
public sealed class MagicCardData : IModuleData
{
    /// <summary>Cards by kind, in the order in which they came.</summary>
    public Dictionary<int, List<MagicCardInfo>> cardDt { get; set; } = [];
    public Dictionary<int, MagicCardGroupSubInfo> group { get; set; } = [];
    public int[] filiter { get; set; } = [];

    /// <summary>The group that goes into battle.</summary>
    public int select { get; set; }
    public bool notAutoShow { get; set; }

    /// <summary>The player has put a card into a group or taken one out.</summary>
    public bool isEdited { get; set; }
}

/// <summary>A card and its stars.</summary>
public sealed class MagicCardInfo
{
    public int id { get; set; }
    public int star { get; set; }
}

/// <summary>A group of cards with the name that the player gave it.</summary>
public sealed class MagicCardGroupSubInfo
{
    [Row(nameof(Tables.TbMagicCardList))]
    public List<int> group { get; set; } = [];
    public string name { get; set; } = "";
}
