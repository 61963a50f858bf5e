using GameConfig.Player;

namespace Vexa.Game.Player;

/// <summary>What comes in without fighting: the patrol, which gathers while nobody plays, fast patrols, and energy.</summary>
public sealed partial class ShopModuleRewardGet : ShopModulePartBase
{
    private const int MinutesAnHour = 60;

    private static Others Constants => PlayerModule.GetOthersCfg();

    private static MonthlyCardModule Cards => Player.MonthlyCardModule;

    private ShopRewardGet RewardGet => data.RewardGet;

    private double PatrolMinutes => (Now - RewardGet.PatrolStartTime).TotalMinutes;

    public override void InitData()
    {
        if (RewardGet.PatrolStartTime == DateTime.MinValue || RewardGet.PatrolStartTime > Now)
            RewardGet.PatrolStartTime = Now;
    }

    /// <summary>So many minutes of patrol are kept for the player.</summary>
    public int GetPatrolMaxTime() => Constants.PatrolMaxTime + Cards.GetPatrolExtraHours(RewardGet.PatrolStartTime) * MinutesAnHour;

    public bool IsMaxPatrolTime() => PatrolMinutes >= GetPatrolMaxTime();

    /// <summary>A sack that was emptied a moment ago stays closed for a while.</summary>
    public bool CanCollect => PatrolMinutes > Constants.PatrolCollectLimtTime;

    public PatrolViewInfo GetPatrolViewInfo()
    {
        var income = Rows.TbPatrolRevenue.GetOrDefault(Player.AreaChapterModule.GetUnLockChapterId());
        return new PatrolViewInfo(
            RewardGet.PatrolStartTime, Constants.PatrolRefreshTime, GetPatrolMaxTime(), Constants.PatrolCollectLimtTime, income?.GoldCoin ?? 0, income?.Exp ?? 0);
    }

    /// <summary>What has been gathered since the patrol began.</summary>
    public Dictionary<int, int> CalPatrolReward() => CalPatrolReward(Math.Min((int)PatrolMinutes, GetPatrolMaxTime()), RewardGet.PatrolStartTime);

    /// <summary>What so many minutes of a patrol that set out then bring where the player stands on the map.</summary>
    public static Dictionary<int, int> CalPatrolReward(int minutes, DateTime start)
    {
        var rewards = new Dictionary<int, int>();
        if (minutes <= 0 || Rows.TbPatrolRevenue.GetOrDefault(Player.AreaChapterModule.GetUnLockChapterId()) is not { } income)
            return rewards;
        var bonus = 1 + Cards.GetPatrolAddtionReward(start);
        Add((int)PropDefine.GoldCoin, bonus * (income.GoldCoin * minutes / (float)MinutesAnHour));
        Add((int)PropDefine.Exp, bonus * (income.Exp * minutes / (float)MinutesAnHour));
        // Things are found by the full hour.
        foreach (var find in income.Rewards.SelectMany(static group => group))
            Add(find.PropID, income.PropMultiple * (minutes / MinutesAnHour) * find.Count);
        return rewards;

        void Add(int item, float count)
        {
            if (count >= 1)
                rewards[item] = rewards.GetValueOrDefault(item) + (int)count;
        }
    }

    /// <summary>Collects what the patrol has gathered, and sends it out again.</summary>
    public void GetPatrolReward()
    {
        var rewards = CalPatrolReward();
        RewardGet.PatrolStartTime = Now;
        SetDirty();
        Player.AddProp(rewards);
        Player.AddDataField(DataFieldName.GetPatrolReward, 1);
        TAMgr.Track(TAEventName.patrol, (TAPropertyName.reason, "普通领取"), (TAPropertyName.cost_type, ""), (TAPropertyName.cost_num, 0), (TAPropertyName.item_gain, TAHelper.GetItemInfoStringBuilder(rewards))); // not shown
        CountGold(rewards);
        UpdateRedState();
    }

    public override void OnUnlock(FunctionUnlockMgr.FunctionType function)
    {
        if (function != FunctionUnlockMgr.FunctionType.Patrol || RewardGet.IsUnlock)
            return;
        RewardGet.IsUnlock = true;
        RewardGet.PatrolStartTime = Now.AddHours(-1);
        SetDirty();
    }

    /// <summary>A fast patrol for energy is no gift.</summary>
    public override void UpdateRedState()
    {
        var isFast = ADGetPatrolFastAvailable();
        RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.PatrolBtn, isFast || IsMaxPatrolTime() ? 1 : 0);
        RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.PatrolClaimBtn, isFast ? 1 : 0);
    }

    private static void CountGold(Dictionary<int, int> rewards)
    {
        if (rewards.TryGetValue((int)PropDefine.GoldCoin, out var gold))
            Player.AddDataField(DataFieldName.PatrolGetCoin, gold);
    }

    /// <summary>What was taken today; yesterday's takes are forgotten.</summary>
    private static RewardGetInfo RefreshGetInfo(RewardGetInfo info)
    {
        if (ShopModule.IsNewDay(info.LastGetTime))
            info.GetByCurrencyTimes = info.GetByADTimes = 0;
        return info;
    }

    internal static int PriceOf(int[] prices, int times) => prices[Math.Min(times, prices.Length - 1)];
}
