using GameConfig.Enum;
using GameConfig.Struct;

namespace Vexa.Game.Player;

public sealed partial class ShopModuleRewardGet
{
    private RewardGetInfo EnergyToday => RefreshGetInfo(RewardGet.EngryGetInfo);

    public EngryBuyViewInfo GetEngryBuyInfo() => new(
        Constants.EnegryBuyReplyCount, PriceOf(Constants.EnegryBuyPrice, EnergyToday.GetByCurrencyTimes),
        Constants.EnegryDailyBuyTimes - EnergyToday.GetByCurrencyTimes,
        Constants.EnegryADReplyCount, Constants.EnegryDailyADTimes - EnergyToday.GetByADTimes);

    public bool ADGetEnegryAvailable() => GetEngryBuyInfo().ADLeftTimes > 0;

    /// <summary>Buys energy; false when the day's purchases are used up or the diamonds don't suffice.</summary>
    public bool BuyEngryByDiamonds()
    {
        var offer = GetEngryBuyInfo();
        if (offer.DiamondsLeftTimes <= 0 || !Player.CostProp((int)PropDefine.Diamonds, offer.DiamondsCostCount))
            return false;
        EnergyToday.GetByCurrencyTimes++;
        GiveEnergy(offer.DiamondsGetEngryCount);
        return true;
    }

    /// <summary>Energy for an advert that was watched.</summary>
    public void GetEnegryByAD()
    {
        EnergyToday.GetByADTimes++;
        Player.AddDataField(DataFieldName.ADGetEnegry, 1);
        GiveEnergy(Constants.EnegryADReplyCount);
    }

    private void GiveEnergy(int count)
    {
        RewardGet.EngryGetInfo.LastGetTime = Now;
        SetDirty();
        Player.AddProp([new PropInfo((int)PropDefine.Enegry, count)], isFly: true);
        // It is seen flying; the next reward window need not show it again.
        Player.EquipmentAndBagModule.ClearCacheInfo();
        Player.AddDataField(DataFieldName.GetEnegry, 1);
    }
}
