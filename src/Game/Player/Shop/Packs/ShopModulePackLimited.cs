using GameConfig.Shop;

namespace Vexa.Game.Player;

/// <summary>Packs of the day, the week and the month, each once in its time, and one of each kind for an advert.</summary>
public sealed class ShopModulePackLimited : ShopModulePartBase
{
    /// <summary>The kind that the window shows, to which its advert belongs.</summary>
    public LimitedType curType { get; set; }

    public override void InitData() => RefreshInfo();

    /// <summary>Opens all packs anew whose day, week or month is over.</summary>
    public void RefreshInfo()
    {
        foreach (var open in Rows.TbPackLimitedOpen.DataList.Where(open => NeedRefresh(open.Type)))
        {
            data.PackLimitedInfo.RemoveAll(info => info.Type == open.Type);
            data.PackLimitedInfo.Add(new PackLimitedInfo { Type = open.Type, RefreshTime = Now });
        }
    }

    public bool CanGetPack(int id) => !data.PackLimitedInfo.Any(info => info.InfoList.Contains(id));

    /// <summary>Asks the store for a pack; false when it was taken already.</summary>
    public bool TryGetPack(int id) => CanGetPack(id) && PayMgr.Instance.BuyProduct(Rows.TbPackLimitedGoods[id].ShopID);

    public static PackLimitedGoods[] GetPackConfigListByType(LimitedType type) => [.. Rows.TbPackLimitedGoods.DataList.Where(pack => pack.Type == type)];

    /// <summary>The pack of a kind that an advert pays for; 0 when there is none.</summary>
    public static int GetADIDByType(LimitedType type) => Rows.TbPackLimitedGoods.DataList.FirstOrDefault(pack => pack.Type == type && pack.ADGet)?.ID ?? 0;

    public bool ADGetPackAvailable(LimitedType type) => GetADIDByType(type) is > 0 and var id && CanGetPack(id);

    /// <summary>The present kind's pack for an advert that was watched.</summary>
    public void ADGetPackLimited()
    {
        RefreshInfo();
        if (ADGetPackAvailable(curType))
            ClaimPack(Rows.TbPackLimitedGoods[GetADIDByType(curType)]);
    }

    public override void OnPaySuccess(int shopId)
    {
        if (Rows.TbPackLimitedGoods.DataList.FirstOrDefault(pack => pack.ShopID == shopId) is { } bought)
            ClaimPack(bought);
    }

    /// <summary>The gifts for days with a purchase lie beside the packs of the day.</summary>
    public override void UpdateRedState()
    {
        RefreshInfo();
        var badges = RedotMgr.Instance;
        badges.SetRedNodeState(RedotMgr.RedPathType.PackLimitedDay, ADGetPackAvailable(LimitedType.Day) || Player.ShopModule.AccChargePart.HasReward() ? 1 : 0);
        badges.SetRedNodeState(RedotMgr.RedPathType.PackLimitedWeek, ADGetPackAvailable(LimitedType.Week) ? 1 : 0);
        badges.SetRedNodeState(RedotMgr.RedPathType.PackLimitedMonth, ADGetPackAvailable(LimitedType.Month) ? 1 : 0);
    }

    private bool NeedRefresh(LimitedType type)
    {
        if (data.PackLimitedInfo.Find(info => info.Type == type) is not { } known)
            return true;
        return type switch
        {
            LimitedType.Day => !ServerTimeMgr.Instance.IsSameDay(known.RefreshTime),
            LimitedType.Week => !ServerTimeMgr.Instance.IsSameWeek(known.RefreshTime),
            _ => !ServerTimeMgr.Instance.IsSameMonth(known.RefreshTime),
        };
    }

    private void ClaimPack(PackLimitedGoods pack)
    {
        RefreshInfo();
        data.PackLimitedInfo.Find(info => info.Type == pack.Type)?.InfoList.Add(pack.ID);
        SetDirty();
        Player.AddProp(pack.Props);
        UpdateRedState();
        GameEventMgr.Instance.Send(LobbyEventDefine.PackLimitedEvent);
    }
}
