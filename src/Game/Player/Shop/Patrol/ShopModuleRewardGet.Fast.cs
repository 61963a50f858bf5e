namespace Vexa.Game.Player;

public sealed partial class ShopModuleRewardGet
{
    private static bool IsFastOpen => FunctionUnlockMgr.Instance.IsUnlocked(FunctionUnlockMgr.FunctionType.FastPatrol);

    /// <summary>What the window asks for the next fast patrol; each of the day costs more.</summary>
    public int FastPatrolPrice => PriceOf(Constants.PatrolFastPropCount, FastToday.GetByCurrencyTimes);

    private RewardGetInfo FastToday => RefreshGetInfo(RewardGet.PatrolGetInfo);

    public PatrolFastViewInfo GetPatrolFastViewInfo() => new(
        FastToday with { }, (int)BuffMgr.SetBuff(BuffMgr.BuffType.FastPatrolEnergy, Constants.PatrolFastEnegryCount),
        (int)BuffMgr.SetBuff(BuffMgr.BuffType.FastPatrolCount, Constants.PatrolDailyFastEnegryTimes), Constants.PatrolDailyFastADTimes);

    public bool ADGetPatrolFastAvailable() => IsFastOpen && GetPatrolFastViewInfo().ADLeftTimes > 0;

    /// <summary>What a fast patrol brings.</summary>
    public static Dictionary<int, int> CalPatrolFastReward() => CalPatrolReward(Constants.PatrolFastTime, Now);

    /// <summary>A fast patrol whose price the button has taken.</summary>
    public void FastPatrolByProp() => GoFast("货币", FastPatrolPrice); // not shown

    /// <summary>A fast patrol at its plain price in energy; false when there are none left, or too little energy.</summary>
    public bool PatrolFastByEngry()
    {
        var offer = GetPatrolFastViewInfo();
        if (offer.EnegryLeftTimes <= 0 || !Player.CostProp((int)PropDefine.Enegry, offer.EngryCostCount))
            return false;
        GoFast("体力", offer.EngryCostCount); // not shown
        return true;
    }

    /// <summary>A fast patrol for an advert that was watched.</summary>
    public void GetPatrolFastByAD()
    {
        FastToday.GetByADTimes++;
        Player.AddDataField(DataFieldName.ADPatrolFast, 1);
        GivePatrolFastReward("广告", 0); // not shown
    }

    private void GoFast(string costType, int cost)
    {
        FastToday.GetByCurrencyTimes++;
        Player.AddDataField(DataFieldName.GetFastPatrol, 1);
        GivePatrolFastReward(costType, cost);
    }

    private void GivePatrolFastReward(string costType, int cost)
    {
        RewardGet.PatrolGetInfo.LastGetTime = Now;
        SetDirty();
        var rewards = CalPatrolFastReward();
        Player.AddProp(rewards);
        CountGold(rewards);
        UpdateRedState();
        Player.AddDataField(DataFieldName.AllFastPatrol, 1);
        TAMgr.Track(TAEventName.patrol, (TAPropertyName.reason, "快速领取"), (TAPropertyName.cost_type, costType), (TAPropertyName.cost_num, cost), (TAPropertyName.item_gain, TAHelper.GetItemInfoArray(rewards))); // not shown
    }
}
