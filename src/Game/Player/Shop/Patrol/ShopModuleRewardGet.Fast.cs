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
        FastToday.GetByCurrencyTimes++;
        Player.AddDataField(DataFieldName.GetFastPatrol, 1);
        GivePatrolFastReward();
    }

    /// <summary>A fast patrol for an advert that was watched.</summary>
    public void GetPatrolFastByAD()
    {
        FastToday.GetByADTimes++;
        Player.AddDataField(DataFieldName.ADPatrolFast, 1);
        GivePatrolFastReward();
    }

    private void GivePatrolFastReward()
    {
        RewardGet.PatrolGetInfo.LastGetTime = Now;
        SetDirty();
        var rewards = CalPatrolFastReward();
        Player.AddProp(rewards);
        CountGold(rewards);
        UpdateRedState();
        Player.AddDataField(DataFieldName.AllFastPatrol, 1);
        TAMgr.Track(TAEventName.patrol, (TAPropertyName.reason, "fast"));
    }
}
