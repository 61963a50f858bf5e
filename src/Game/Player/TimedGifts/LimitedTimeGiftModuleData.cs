using GameConfig.Declaring;
using GameConfig.Player;

namespace Vexa.Game.Player;

/// <summary>How it stands with a gift. From <see cref="UnLook"/> on it has a mark.</summary>
public enum LimitedTimeGiftState { UnClaim = 1, Claimed = 2, OverTime = 3, UnLook = 4, UnPop = 5 }

/// <summary>The saved gifts, by their triggers.</summary>
public sealed class LimitedTimeGiftModuleData : IModuleData
{
    [Row(nameof(Tables.TbLimitedTimeGiftTriggerCfg))]
    public Dictionary<int, LimitedTimeGiftItemData> ItemData { get; set; } = [];

    public int PickIndex { get; set; }

    /// <summary>Equipment that has come in since the milestones were looked at last. The game may be closed before that.</summary>
    public HashSet<EquipmentFind> Finds { get; set; } = [];
}

/// <summary>So fine a piece, for that place on the body.</summary>
public readonly record struct EquipmentFind(PropQuality Quality, BackpackType Type);

/// <summary>When a trigger brought its gifts last, and how often.</summary>
public sealed class LimitedTimeGiftItemData
{
    public DateTime StartTime { get; set; }
    public int Count { get; set; }
    public LimitedTimeGiftState State { get; set; }

    /// <summary>Those of its gifts that the player has had.</summary>
    public List<int> Taken { get; set; } = [];
}

/// <summary>A gift on offer.</summary>
public readonly record struct LimitedTimeGiftViewItem(int TriggerId, LimitedTimeGift Gift, DateTime EndTime);
