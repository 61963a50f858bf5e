namespace Vexa.Game.Player;

/// <summary>The rules of equipment: what a piece gives, what raising it costs, and which one is better.</summary>
public static partial class EquipmentHelper
{
    /// <summary>The qualities that open the entries of a piece, one after the other.</summary>
    public static readonly IReadOnlyList<PropQuality> EntryQualityList =
        [PropQuality.Green, PropQuality.Blue, PropQuality.Purple, PropQuality.Yellow, PropQuality.Red];

    private static EquipmentModule Module => GameDataManager.Instance.EquipmentAndBagModule;

    private static Tables Rows => TableManager.Instance.Config;

    public static ErrorCode CheckExist(int UID) =>
        Module.EquipmentInfoDic.ContainsKey(UID) ? ErrorCode.Success : ErrorCode.Equipment_InfoDic_Has_Not_UID;

    /// <summary>A number for the next piece. It follows from the count of pieces so far and from the item.</summary>
    public static int NewEquipmentUID(int ID, ref int UIDIndex)
    {
        UIDIndex++;
        var hash = GetStableHashCode($"{UIDIndex}&&{ID}");
        return hash == int.MinValue ? hash : Math.Abs(hash);
    }

    /// <summary>A hash that is the same in every run.</summary>
    public static int GetStableHashCode(string str)
    {
        unchecked
        {
            var (even, odd) = (5381, 5381);
            for (var i = 0; i < str.Length && str[i] != 0; i += 2)
            {
                even = even * 33 ^ str[i];
                if (i + 1 == str.Length || str[i + 1] == 0)
                    break;
                odd = odd * 33 ^ str[i + 1];
            }
            return even + odd * 1566083941;
        }
    }

    public static PropItem? GetItemConfigByID(int ID) => Rows.TbExternalPropItem.GetOrDefault(ID);

    public static PropItem? GetItemConfigByUID(int UID) => GetItemConfigByID(Module.EquipmentInfoDic[UID].ID);

    public static BackpackType GetBackpackTypeByID(int ID) => Rows.TbExternalPropItem[ID].BackpackType;

    public static BackpackType GetBackpackTypeByUID(int UID) => GetBackpackTypeByID(Module.EquipmentInfoDic[UID].ID);

    public static EquipmentAttributeConfig? GetAttributeConfig(PropType propType, BackpackType backpackType, PropQuality quality)
    {
        foreach (var row in Rows.TbEquipmentAttribute.DataList)
        {
            if (row.Key.PropType == propType && row.Key.BackpackType == backpackType && row.Key.Quality == quality)
                return row.Config;
        }
        return null;
    }

    /// <summary>What a piece gives at a level and quality.</summary>
    public static EquipmentBaseAttribute GetOneAttribute(int ID, int level, PropQuality quality)
    {
        var item = Rows.TbExternalPropItem[ID];
        if (GetAttributeConfig(item.PropType, item.BackpackType, quality) is not { } values)
            return new EquipmentBaseAttribute(0, 0, 0, []);
        return new EquipmentBaseAttribute(
            MathF.Round(values.BaseHP + values.UpgradeHP * level),
            MathF.Round(values.BaseDamage + values.UpgradeDamage * level),
            MathF.Round(values.BasePro),
            Rows.TbEquipmentSkill[Rows.TbEquipmentItemInfo[ID].EntryGroupID].EntryArray);
    }

    /// <summary>The entries that the quality of a piece has opened.</summary>
    public static IEnumerable<int> GetActiveEntry(PropQuality quality, EquipmentEntryInfo[] info) =>
        info.Where(entry => entry.Quality <= quality).Select(static entry => entry.Entry);

    public static int GetUpperLevel(PropQuality quality) =>
        Rows.TbEquipmentUpperLevel.DataList.FirstOrDefault(row => row.Quality == quality)?.Upper ?? 0;

    public static int GetUpperLevel(int UID) => GetUpperLevel(Module.EquipmentInfoDic[UID].Quality);

    public static ErrorCode MeetLevel(PropQuality quality, int targetLevel) =>
        targetLevel <= GetUpperLevel(quality) ? ErrorCode.Success : ErrorCode.Equipment_Upgrade_Beyond_Limit;

    /// <summary>The price from one level to another. Those that an update no longer knows count as the last one does.</summary>
    public static EquipmentUpMat GetUpgradeMaterial(BackpackType type, int level, int targetLevel)
    {
        var (gold, drawings) = (0f, new Dictionary<int, int>());
        for (; level < targetLevel; level++)
        {
            var step = Rows.TbEquipmentUpgradeMaterial.GetOrDefault(level) ?? Rows.TbEquipmentUpgradeMaterial.DataList[^1];
            var drawing = step.DrawingArray[(int)type];
            gold += step.GoldCoin;
            drawings[drawing.PropID] = drawings.GetValueOrDefault(drawing.PropID) + drawing.Count;
        }
        return new EquipmentUpMat(gold, drawings);
    }

    /// <summary>How high a piece can be raised with this gold and the drawings in the bag.</summary>
    public static int GetUpgradeableLevel(BackpackType type, PropQuality quality, int level, double goldCoin)
    {
        var drawings = new Dictionary<int, int>();
        for (var upper = GetUpperLevel(quality); level < upper; level++)
        {
            if (Rows.TbEquipmentUpgradeMaterial.GetOrDefault(level) is not { } step)
                break;
            var drawing = step.DrawingArray[(int)type];
            goldCoin -= step.GoldCoin;
            drawings[drawing.PropID] = drawings.GetValueOrDefault(drawing.PropID) + drawing.Count;
            if (goldCoin < 0 || !EnoughProp(drawings))
                break;
        }
        return level;
    }

    public static bool EnoughProp(IReadOnlyDictionary<int, int> propDic) => propDic.All(static prop => EnoughProp(prop.Key, prop.Value));

    public static bool EnoughProp(int propID, int propCount) => Module.EquipmentPropDic.TryGetValue(propID, out var count) && count >= propCount;

    public static int GetPropCount(int propID) => Module.EquipmentPropDic.GetValueOrDefault(propID);

    public static bool EquipmentItemIsWear(int UID) => Module.WearEquipmentDic.ContainsValue(UID);

    /// <summary>All pieces, in the order in which they came.</summary>
    public static int[] GetEquipmentItemArray(bool withoutWear) =>
        [.. Module.EquipmentInfoDic.Keys.Where(uid => !withoutWear || !EquipmentItemIsWear(uid))];

    public static int GetEquipmentItemCount(bool withoutWear) =>
        Module.EquipmentInfoDic.Count - (withoutWear ? Module.WearEquipmentDic.Count : 0);

    /// <summary>The stacks of one section of the bag.</summary>
    public static int[] GetIDArrayByBackpackType(BackpackType type) =>
        [.. from prop in Module.EquipmentPropDic where prop.Value > 0 && GetItemConfigByID(prop.Key)?.BackpackType == type select prop.Key];

    /// <summary>Whether a piece is better than what is worn at its place.</summary>
    public static bool ShowWearTag(BackpackType type, PropQuality quality, int RandomPro)
    {
        if (!Module.WearEquipmentDic.TryGetValue(type, out var uid) || !Module.EquipmentInfoDic.TryGetValue(uid, out var worn))
            return true;
        return worn.Quality < quality || (worn.Quality == quality && worn.RandomPro < RandomPro);
    }

    /// <summary>Whether a piece would suit the present hero better than what he wears at its place.</summary>
    public static bool IsBetter(int ID, PropQuality quality, int RandomPro, int level = 1)
    {
        if (!EquipmentModule.FitsHero(ID))
            return false;
        var type = GetBackpackTypeByID(ID);
        if (Module.WearEquipmentDic.TryGetValue(type, out var uid) && Module.EquipmentInfoDic.TryGetValue(uid, out var worn) && worn.Quality == quality)
        {
            // Of the same quality, S grade is a third stronger, and levels count; scores make nobody stronger.
            if (IsSuper(worn.ID) != IsSuper(ID))
                return IsSuper(ID);
            if (worn.Level != level)
                return worn.Level < level;
        }
        return ShowWearTag(type, quality, RandomPro);
    }

    /// <summary>Pieces of S grade are a third stronger.</summary>
    public static bool IsSuper(int ID) => GetItemConfigByID(ID)?.PropType == PropType.EquipmentS;

    /// <summary>The places for which the player has the fewest pieces of these qualities.</summary>
    public static List<BackpackType> GetLeastEquipmentType(params PropQuality[] quality)
    {
        var counts = ModuleDefine.EquipmentPosType.ToDictionary(static type => type, static _ => 0);
        foreach (var piece in Module.EquipmentInfoDic.Values.Where(piece => quality.Contains(piece.Quality)))
            counts[GetBackpackTypeByID(piece.ID)]++;
        var least = counts.Values.Min();
        return [.. ModuleDefine.EquipmentPosType.Where(type => counts[type] == least)];
    }
}
