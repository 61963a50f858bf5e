namespace Vexa.Game.Player;

/// <summary>What the patrol's window shows. Times are minutes, gold and experience come by the hour.</summary>
public readonly record struct PatrolViewInfo(DateTime StartTime, int RefreshInterval, int PatrolMaxTime, int CollectLimitTime, int GoldGoin, int Exp);

/// <summary>What was taken of the day's fast patrols, how many there are, and what one costs in energy.</summary>
public readonly record struct PatrolFastViewInfo(RewardGetInfo GetInfo, int EngryCostCount, int EnegryGetMaxTimes, int ADGetMaxTimes)
{
    public int EnegryLeftTimes => EnegryGetMaxTimes - GetInfo.GetByCurrencyTimes;
    public int ADLeftTimes => ADGetMaxTimes - GetInfo.GetByADTimes;
}

/// <summary>What was taken of the day's energy, how much there is, and for how many diamonds, purchase by purchase.</summary>
public readonly record struct EngryBuyViewInfo(
    RewardGetInfo GetInfo, int DiamondsGetEngryCount, int[] DiamondsCostCount, int DiamondsGetMaxTimes, int ADGetEngryCount, int ADGetMaxTimes)
{
    public int DiamondsLeftTimes => DiamondsGetMaxTimes - GetInfo.GetByCurrencyTimes;
    public int ADLeftTimes => ADGetMaxTimes - GetInfo.GetByADTimes;

    /// <summary>The price of the next purchase.</summary>
    public int Price => ShopModuleRewardGet.PriceOf(DiamondsCostCount, GetInfo.GetByCurrencyTimes);
}
