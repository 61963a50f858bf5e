namespace Vexa.Game.Player;

/// <summary>Chests and other pools to draw from, for keys, for a price, or for an advert.</summary>
public sealed partial class ShopModuleDrawCard : ShopModulePartBase
{
    /// <summary>The pool drawn last, whose window shows the finds.</summary>
    public int curPoolId { get; private set; }

    private Dictionary<int, NoramlDrawCardInfo> Pools => data.PoolInfoDic;

    public override void InitData()
    {
        foreach (var row in Rows.TbShopPoolOpen.DataList)
        {
            if (GetPoolConstant(row.PoolType) is not { } constants)
                continue;
            if (Pools.TryGetValue(row.ID, out var pool))
                Fit(pool, constants);
            else
                Pools.Add(row.ID, InitPoolInfo(row.PoolType, constants));
        }
    }

    /// <summary>Whether the next draw takes a key; without one it has its price.</summary>
    public bool GetByKeyOrDiamonds(int poolId) =>
        GetPoolConstant(Pools[poolId].type)!.PriceInfo.Length == 0 || Player.GetPropCount(GetKeyID(poolId)) > 0;

    /// <summary>Draws for keys; false when there are too few.</summary>
    public bool DrawCardByKey(int poolId, int count)
    {
        if (GetKeyID(poolId) < 1)
            return false;
        if (!Player.CostProp(GetKeyID(poolId), count, ChangeReason.DrawCard))
        {
            GameDataManager.ShowMessageTip(MessageTip.KeyLimit);
            return false;
        }
        DrawCardGive(poolId, count, new TAStructDefine.ItemInfo(GetKeyID(poolId), count));
        return true;
    }

    /// <summary>Draws for one of a pool's prices; false when the player cannot pay it.</summary>
    public bool DrawCardByDiamonds(int poolId, int priceRank)
    {
        if (GetPoolConstant(Pools[poolId].type)!.PriceInfo.ElementAtOrDefault(priceRank) is not { } price)
            return false;
        if (!Player.CostProp(price.CostID, price.CostCount, ChangeReason.DrawCard))
        {
            GameDataManager.ShowPropNotEnoughTip(price.CostID);
            return false;
        }
        DrawCardGive(poolId, price.Times, new TAStructDefine.ItemInfo(price.CostID, price.CostCount));
        return true;
    }

    /// <summary>Draws once for an advert that was watched, and gives the gift that comes with it; false before it is time.</summary>
    public bool DrawCardByAD(int poolId)
    {
        var pool = Pools[poolId];
        if (!IsAdDue(pool))
            return false;
        pool.LastADGetTime = Now;
        Give(poolId, 1);
        if (GetPoolConstant(pool.type)!.PriceInfo is [{ GiftsID: > 0 } price, ..])
            Player.AddProp(price.GiftsID, price.GiftsCount, reason: ChangeReason.DrawCard);
        if (pool.type is DrawCardPoolType.GreenPool or DrawCardPoolType.PurplePool)
            Player.AddDataField(pool.type == DrawCardPoolType.GreenPool ? DataFieldName.ADGetGreenPool : DataFieldName.ADGetPurplePool, 1);
        Player.AddDataField(DataFieldName.OpenChest, 1);
        return true;
    }

    public bool ADGetLowBoxAvailable() => ADGetBoxAvailable(DrawCardPoolType.GreenPool);

    public bool ADGetHighBoxAvailable() => ADGetBoxAvailable(DrawCardPoolType.PurplePool);

    public void ADGetLowBox() => DrawCardByAD(GetPoolIDByType(DrawCardPoolType.GreenPool));

    public void ADGetHighBox() => DrawCardByAD(GetPoolIDByType(DrawCardPoolType.PurplePool));

    /// <summary>Whether an advert may open a chest of this type now.</summary>
    public bool ADGetBoxAvailable(DrawCardPoolType type) => Pools.TryGetValue(GetPoolIDByType(type), out var pool) && IsAdDue(pool);

    /// <summary>Whether any chest waits for an advert.</summary>
    public bool GreenPoolEnable() => Pools.Values.Any(IsAdDue);

    public override void UpdateRedState()
    {
        var badges = RedotMgr.Instance;
        badges.SetRedNodeState(RedotMgr.RedPathType.GreenPool, GreenPoolEnable() ? 1 : 0);
        badges.SetRedNodeState(RedotMgr.RedPathType.KeyGreenPool, HasKey(DrawCardPoolType.GreenPool));
        badges.SetRedNodeState(RedotMgr.RedPathType.KeyPurplePool, HasKey(DrawCardPoolType.PurplePool));
        badges.SetRedNodeState(RedotMgr.RedPathType.EternalPool, HasKey(DrawCardPoolType.GemPool));
        badges.SetRedNodeState(RedotMgr.RedPathType.MagicCardCall, HasKey(DrawCardPoolType.MagicPool));
    }

    private static bool IsAdDue(NoramlDrawCardInfo pool) =>
        GetPoolConstant(pool.type) is { ADGetCDTime: > 0 } constants && Now >= pool.LastADGetTime.AddHours(constants.ADGetCDTime);

    private int GetKeyID(int poolId) => GetPoolConstant(Pools[poolId].type)!.KeyID;

    private int HasKey(DrawCardPoolType type) => GetPoolIDByType(type) is > 0 and var pool && Player.GetPropCount(GetKeyID(pool)) > 0 ? 1 : 0;

    private void DrawCardGive(int poolId, int count, TAStructDefine.ItemInfo paid)
    {
        var finds = Give(poolId, count);
        Player.AddDataField(DataFieldName.OpenChest, count);
        if (Pools[poolId].type == DrawCardPoolType.EternalPool)
            Player.AddDataField(DataFieldName.OpenStarChest, count);
        var pool = Pools[poolId];
        TAMgr.Track(TAEventName.draw_card,
            (TAPropertyName.lottery_id, poolId), (TAPropertyName.times, count), (TAPropertyName.add_num, pool.AllDrawCardCount), (TAPropertyName.equip_gian, finds), (TAPropertyName.prop_gain, paid),
            (TAPropertyName.hit, pool.MustHitLeftTime));
        GameEventMgr.Instance.Send(LobbyEventDefine.DrawCardSuccess);
    }

    /// <summary>Draws, and hands over what was found. The reward window of draws shows just that.</summary>
    private TAStructDefine.ItemInfo[] Give(int poolId, int count)
    {
        var pool = GetPoolInfo()[poolId];
        var bag = Player.EquipmentAndBagModule;
        bag.ForgetGains(ChangeReason.DrawCard);
        bag.curReason = ChangeReason.DrawCard;
        curPoolId = poolId;
        // One after the other: what fills an empty place looks at what was found before.
        var finds = new TAStructDefine.ItemInfo[count];
        for (var i = 0; i < count; i++)
        {
            var find = DrawCardNormal(pool);
            finds[i] = new TAStructDefine.ItemInfo(find.EquipmentID, 1, (int)find.Quality);
            Player.AddProp(find.EquipmentID, 1, find.Quality, ChangeReason.DrawCard);
        }
        pool.TimesInfo.DailyGetTimes += count;
        pool.TimesInfo.LastGetTime = Now;
        SetDirty();
        UpdateRedState();
        return finds;
    }
}
