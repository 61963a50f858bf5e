/*
 * Takes in, stacks, spends and removes the player's items, all held in the saved BagData.
 * AddEquipmentProp is the main way in and sorts by item: packs are opened and handed to
 * GameDataManager.AddProp, equipment and gems get one entry per unit, counter items raise a data
 * field, and the rest is stacked by item ID. Equipment and gems lie in separate dictionaries but
 * share one series of UIDs from NewUID. Methods that change the data also call SetDirty, and
 * events tell listeners of new counts and pieces.
 */
namespace Vexa.Game.Player;

/// <summary>Everything that a player owns beside his currencies: equipment, materials, gems, keys.</summary>
[Module(4)]
public sealed partial class EquipmentModule : ModuleBase<BagData>
{
    public Dictionary<int, EquipmentStructInfo> EquipmentInfoDic => data.EquipmentInfoDic;
    public Dictionary<BackpackType, int> WearEquipmentDic => data.WearEquipmentDic;
    public Dictionary<int, int> EquipmentPropDic => data.EquipmentPropDic;
    public Dictionary<int, EquipmentStructInfo> GemInfoDic => data.gemDic;

    private static Table<int, PropItem> Items => TableManager.Instance.Config.TbExternalPropItem;

    public override void StartLogic() => SetDirty();

    /// <summary>Takes in any item that is no currency.</summary>
    public void AddEquipmentProp(int ID, int count, PropQuality quality, int level, ChangeReason reason)
    {
        if (ID < 1)
            return;
        if (IsPackProp(ID))
        {
            // Each pack is opened by its own call, and its content goes through AddProp as a
            // single unit, where its own ID decides what becomes of it.
            for (; count > 0; count--)
            {
                var inside = UnPackPropByID(ID);
                GameDataManager.Instance.AddProp(inside.ID, 1, inside.Quality, reason);
            }
            return;
        }
        if (Items.GetOrDefault(ID) is not { } item)
        {
            Log.Error($"There is no item {ID} any more.");
            return;
        }
        // Sent once per call, whatever the count, and before anything is added.
        GameEventMgr.Instance.Send(ModuleEvent.OnUseFunctionItem, item);
        if (item.PropType is PropType.Equipment or PropType.EquipmentS)
        {
            // Pieces don't stack: a count of 3 makes three entries with three UIDs, and both
            // events go out for each.
            for (; count > 0; count--)
            {
                var uid = AddEquipment(new EquipmentGetParam(ID, level, quality), reason);
                TellChange(uid, item.BackpackType);
                GameEventMgr.Instance.Send(ModuleEvent.EquipmentOnReward, uid);
            }
            // Equipment leaves here because AddEquipment has already recorded the gain by UID;
            // AddCachePropInfo below is for the other items.
            return;
        }
        AddCachePropInfo(ID, count, reason);
        if (item.PropType == PropType.Gem)
            AddGems(ID, count, quality, level);
        else if (TableManager.Instance.Config.TbExternalDataFieldProp.GetOrDefault(ID) is { } counter)
            GameDataManager.Instance.AddDataField(counter.FieldName, count);
        else
            AddStack(item, count);
        GameEventMgr.Instance.Send(LobbyEventDefine.UpdateRedStateEvent);
    }

    /// <summary>Takes so many of an item, or nothing when there are fewer.</summary>
    public bool CostEquipmentProp(int ID, int count)
    {
        // A missing item counts as 0. With 5 owned, a cost of 3 leaves 2, while a cost of 6 gives
        // -1 and changes nothing.
        var left = EquipmentPropDic.GetValueOrDefault(ID) - count;
        if (left < 0)
            return false;
        SetEquipmentPropCount(ID, left);
        return true;
    }

    /// <summary>
    /// Goes straight to AddEquipment, so the TellChange and EquipmentOnReward that AddEquipmentProp
    /// sends don't follow here.
    /// </summary>
    public void GetEquipment(IEnumerable<EquipmentGetParam> paramArr)
    {
        foreach (var param in paramArr)
            AddEquipment(param, ChangeReason.Normal);
    }

    /// <summary>Puts a new piece into the bag; returns its number.</summary>
    public int AddEquipment(EquipmentGetParam param, ChangeReason reason)
    {
        var uid = NewUID(param.ID);
        var piece = EquipmentInfoDic[uid] = new EquipmentStructInfo(uid, param.ID, param.Level, param.Quality, Chance.Shared.Below(100));
        AddCacheEquipment(uid, reason);
        CountQuality(param.Quality);
        GameDataManager.Instance.LimitedTimeGiftModule.Check(param.Quality, EquipmentHelper.GetBackpackTypeByID(param.ID));
        SetDirty();
        Tell($"{reason}", piece);
        return uid;
    }

    public ErrorCode ConsumeEquipment(int UID)
    {
        if (!EquipmentInfoDic.ContainsKey(UID))
            return ErrorCode.Equipment_Consume_Has_Not_UID;
        // Comes before the removal, while the UID still has its entry; its result doesn't stop the
        // removal.
        TakeOffEquipment(UID, false);
        EquipmentInfoDic.Remove(UID);
        SetDirty();
        return ErrorCode.Success;
    }

    /// <summary>Uses up pieces in turn, until one is not there.</summary>
    public ErrorCode ConsumeEquipment(IEnumerable<int> UIDs) =>
        UIDs.Select(ConsumeEquipment).FirstOrDefault(static result => result != ErrorCode.Success);

    /// <summary>Pieces have gone, and others may be better for it.</summary>
    private static void TellUse(BackpackType type) => TellChange(0, type);

    private static void TellChange(int UID, BackpackType type) =>
        GameEventMgr.Instance.Send(ModuleEvent.EquipmentOnItemChange, EquipmentChange.ItemCountChange, UID, type, false);

    private static void CountQuality(PropQuality quality)
    {
        var counters = GameDataManager.Instance.DataFieldModule;
        // One above the enum's number, so a quality numbered 0 is recorded as 1.
        counters.SetDataFieldOnlyIncrease(DataFieldName.MaxQualityEquipment, (int)quality + 1);
        if (quality == PropQuality.Purple)
            counters.AddDataField(DataFieldName.ExcellentEquipmentGet, 1);
    }

    private void AddGems(int ID, int count, PropQuality quality, int level)
    {
        for (; count > 0; count--)
        {
            var uid = NewUID(ID);
            GemInfoDic.Add(uid, new EquipmentStructInfo(uid, ID, level, quality, Chance.Shared.Below(100)));
        }
        SetDirty();
    }

    private void AddStack(PropItem item, int count)
    {
        // Asks for the key, not the amount: a stack spent down to 0 keeps its entry, so refilling
        // it is reported as AttributeChange.
        var known = EquipmentPropDic.TryGetValue(item.ID, out var had);
        SetEquipmentPropCount(item.ID, had + count);
        GameEventMgr.Instance.Send(
            ModuleEvent.EquipmentOnItemChange, known ? EquipmentChange.AttributeChange : EquipmentChange.ItemCountChange, item.ID, item.BackpackType, false);
    }

    private void SetEquipmentPropCount(int ID, int count)
    {
        // Must be read before the overwrite; going from 5 to 2 sends -3.
        var change = count - EquipmentPropDic.GetValueOrDefault(ID);
        EquipmentPropDic[ID] = count;
        SetDirty();
        GameEventMgr.Instance.Send(LobbyEventDefine.PropChange, ID, count, change);
    }

    /// <summary>Two counts can hash to one number: then the next count has its turn.</summary>
    private int NewUID(int ID)
    {
        // Starting at 0 forces a first round, as only a positive number that neither dictionary
        // holds ends the loop.
        var (index, uid) = (data.UIDIndex, 0);
        while (uid <= 0 || EquipmentInfoDic.ContainsKey(uid) || GemInfoDic.ContainsKey(uid))
            uid = EquipmentHelper.NewEquipmentUID(ID, ref index);
        // The next call goes on from this index; the callers' SetDirty covers the change.
        data.UIDIndex = index;
        return uid;
    }
}
