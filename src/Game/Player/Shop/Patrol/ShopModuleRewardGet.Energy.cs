namespace Vexa.Game.Player;

public sealed partial class ShopModuleRewardGet
{
    private RewardGetInfo EnergyToday => RefreshGetInfo(RewardGet.EngryGetInfo);

    public EngryBuyViewInfo GetEngryBuyInfo() => new(
        EnergyToday with { }, Constants.EnegryBuyReplyCount, Constants.EnegryBuyPrice, Constants.EnegryDailyBuyTimes, Constants.EnegryADReplyCount, Constants.EnegryDailyADTimes);

    public bool ADGetEnegryAvailable() => GetEngryBuyInfo().ADLeftTimes > 0 && HasRoom(Constants.EnegryADReplyCount);

    /// <summary>Whether the player can hold so much more energy.</summary>
    public static bool HasRoom(int count) => Player.PlayerModule.Enegry is var energy && energy.Value + count <= energy.Max;

    /// <summary>Buys energy; false when the day's purchases are used up, the diamonds don't suffice, or there is no room for it.</summary>
    public bool BuyEngryByDiamonds()
    {
        var offer = GetEngryBuyInfo();
        if (offer.DiamondsLeftTimes <= 0 || !HasRoom(offer.DiamondsGetEngryCount) || !Player.CostProp((int)PropDefine.Diamonds, offer.Price))
            return false;
        EnergyToday.GetByCurrencyTimes++;
        GiveEnergy(offer.DiamondsGetEngryCount, EffectMgr.GetCurPos());
        return true;
    }

    /// <summary>Energy for an advert that was watched.</summary>
    public void GetEnegryByAD()
    {
        EnergyToday.GetByADTimes++;
        Player.AddDataField(DataFieldName.ADGetEnegry, 1);
        GiveEnergy(Constants.EnegryADReplyCount, EffectMgr.GetCenterPos());
    }

    private void GiveEnergy(int count, Vector3 from)
    {
        RewardGet.EngryGetInfo.LastGetTime = Now;
        SetDirty();
        EffectMgr.PlayEffect((int)PropDefine.Enegry, count, from);
        Player.AddProp(PropDefine.Enegry, count);
        // It is seen flying; the next reward window need not show it again.
        Player.EquipmentAndBagModule.ClearCacheInfo();
        Player.AddDataField(DataFieldName.GetEnegry, 1);
    }
}
