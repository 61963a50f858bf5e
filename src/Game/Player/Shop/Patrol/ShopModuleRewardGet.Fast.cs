using GameConfig.Enum;
using Vexa.Game.Lobby;
using Vexa.Game.Online;

namespace Vexa.Game.Player;

public sealed partial class ShopModuleRewardGet
{
    private static bool IsFastOpen => FunctionUnlockMgr.Instance.IsUnlocked(FunctionUnlockMgr.FunctionType.FastPatrol);

    private RewardGetInfo FastToday => RefreshGetInfo(RewardGet.PatrolGetInfo);

    public PatrolFastViewInfo GetPatrolFastViewInfo() => new(
        PriceOf(Constants.PatrolFastPropCount, FastToday.GetByCurrencyTimes),
        (int)BuffMgr.SetBuff(BuffMgr.BuffType.FastPatrolCount, Constants.PatrolDailyFastEnegryTimes) - FastToday.GetByCurrencyTimes,
        Constants.PatrolDailyFastADTimes - FastToday.GetByADTimes);

    public bool EnegryGetPatrolFastAvailable() => IsFastOpen && GetPatrolFastViewInfo().EnegryLeftTimes > 0;

    public bool ADGetPatrolFastAvailable() => IsFastOpen && GetPatrolFastViewInfo().ADLeftTimes > 0;

    public bool HasPatrolFastAvaliable() => EnegryGetPatrolFastAvailable() || ADGetPatrolFastAvailable();

    /// <summary>What a fast patrol brings.</summary>
    public static Dictionary<int, int> CalPatrolFastReward() => CalPatrolReward(Constants.PatrolFastTime);

    /// <summary>A fast patrol whose price the button has taken.</summary>
    public void FastPatrolByProp()
    {
        var price = GetPatrolFastViewInfo().EngryCostCount;
        FastToday.GetByCurrencyTimes++;
        Player.AddDataField(DataFieldName.GetFastPatrol, 1);
        GivePatrolFastReward("体力", price); // not shown
    }

    /// <summary>A fast patrol for an advert that was watched.</summary>
    public void GetPatrolFastByAD()
    {
        FastToday.GetByADTimes++;
        Player.AddDataField(DataFieldName.ADPatrolFast, 1);
        GivePatrolFastReward("广告", 0); // not shown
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
