using GameConfig.Declaring;

namespace Vexa.Game.Player;

/// <summary>The saved bag. Its maps keep the order in which things came in, and "the first" means that order.</summary>
public sealed class BagData : IModuleData
{
    /// <summary>Counts the pieces that there ever were, for their numbers.</summary>
    public int UIDIndex { get; set; }

    /// <summary>Pieces of equipment by their own numbers.</summary>
    public Dictionary<int, EquipmentStructInfo> EquipmentInfoDic { get; set; } = [];

    /// <summary>The piece worn at each place.</summary>
    public Dictionary<BackpackType, int> WearEquipmentDic { get; set; } = [];

    /// <summary>How many the player has of every other item.</summary>
    [Row(nameof(Tables.TbExternalPropItem))]
    public Dictionary<int, int> EquipmentPropDic { get; set; } = [];
    public Dictionary<int, EquipmentStructInfo> gemDic { get; set; } = [];

    /// <summary>A piece whose row is gone is worn no longer.</summary>
    public void OnInit()
    {
        foreach (var (place, _) in WearEquipmentDic.Where(worn => !EquipmentInfoDic.ContainsKey(worn.Value)).ToArray())
            WearEquipmentDic.Remove(place);
    }
}
