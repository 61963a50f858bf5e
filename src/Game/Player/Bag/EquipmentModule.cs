using GameConfig;
using GameConfig.Enum;
using GameConfig.External;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;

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

    /// <summary>Takes in any item that is no currency.</summary>
    public void AddEquipmentProp(int ID, int count, PropQuality quality, int level, ChangeReason reason)
    {
        if (IsPackProp(ID))
        {
            for (; count > 0; count--)
            {
                var inside = UnPackPropByID(ID);
                GameDataManager.Instance.AddProp(inside.ID, 1, inside.Quality, reason);
            }
            return;
        }
        var item = Items[ID];
        GameEventMgr.Instance.Send(ModuleEvent.OnUseFunctionItem, item);
        if (item.PropType is PropType.Equipment or PropType.EquipmentS)
        {
            AddEquipment(new EquipmentGetParam(ID, level, quality), reason);
            return;
        }
        AddCachePropInfo(ID, count, reason);
        if (TableManager.Instance.Config.TbExternalDataFieldProp.GetOrDefault(ID) is { } counter)
            GameDataManager.Instance.AddDataField(counter.FieldName, count);
        else
            SetEquipmentPropCount(ID, EquipmentPropDic.GetValueOrDefault(ID) + count);
        GameEventMgr.Instance.Send(LobbyEventDefine.UpdateRedStateEvent);
    }

    /// <summary>Takes so many of an item, or nothing when there are fewer.</summary>
    public bool CostEquipmentProp(int ID, int count)
    {
        var left = EquipmentPropDic.GetValueOrDefault(ID) - count;
        if (left < 0)
            return false;
        SetEquipmentPropCount(ID, left);
        return true;
    }

    public void GetEquipment(IEnumerable<EquipmentGetParam> paramArr)
    {
        foreach (var param in paramArr)
            AddEquipment(param, ChangeReason.Normal);
    }

    /// <summary>Puts a new piece into the bag; returns its number.</summary>
    public int AddEquipment(EquipmentGetParam param, ChangeReason reason)
    {
        var uid = ++data.UIDIndex;
        EquipmentInfoDic.Add(uid, new EquipmentStructInfo(uid, param.ID, param.Level, param.Quality, Chance.Shared.Below(100)));
        AddCacheEquipment(uid, reason);
        SetDirty();
        return uid;
    }

    /// <summary>The weapon that the hero wears, if any.</summary>
    public int? WornWeapon =>
        WearEquipmentDic.TryGetValue(BackpackType.Weapons, out var uid) && EquipmentInfoDic.TryGetValue(uid, out var worn) ? worn.ID : null;

    /// <summary>The weapon that the hero takes into battle: the one he wears, or his own.</summary>
    public int GetInSideWeaponsID() => WornWeapon
        ?? TableManager.Instance.Config.TbHeroInfo[GameDataManager.Instance.HeroModule.GetCurrentHeroInfo().ID].InBattleDefWeapon;

    private void SetEquipmentPropCount(int ID, int count)
    {
        var change = count - EquipmentPropDic.GetValueOrDefault(ID);
        EquipmentPropDic[ID] = count;
        SetDirty();
        GameEventMgr.Instance.Send(LobbyEventDefine.PropChange, ID, count, change);
    }
}
