namespace Vexa.Game.Player;

/// <summary>What was taken of the rewards for purchases.</summary>
public sealed class CumulativData : IModuleData
{
    /// <summary>The purchases that the last reward taken asked for.</summary>
    public float RewardTotal { get; set; }

    public int Season { get; set; }
}

/// <summary>Rewards for all that was ever spent: the rounds of the table one after the other, then the last one again and again.</summary>
[Module(26)]
public sealed class CumulativeRewardsModule : ModuleBase<CumulativData>
{
    private const int Endless = -1;

    private int rewardLoop;

    /// <summary>Where the present round begins.</summary>
    private float rewardBase;

    /// <summary>Whether the lobby leads to them: not yet.</summary>
    public static bool EnabledUnlock => false;

    /// <summary>Things that wait to be taken.</summary>
    public int RewardCount => UpdateReardState(out _, out _, out _, out _);

    private static IReadOnlyList<CumulativeRewards> Rows => TableManager.Instance.Config.TbCumulativeRewards.DataList;

    private static float Spent => GameDataManager.Instance.DataFieldModule.GetDataField(DataFieldName.RechargeTotal);

    public override void InitData()
    {
        base.InitData();
        Update();
        GameDataManager.Instance.DataFieldModule.AddChangeListener(
            DataFieldName.RechargeTotal, static (_, _, _) => RedotMgr.Instance.Track(RedotMgr.RedPathType.CumulativeRewards));
    }

    /// <summary>The rewards of the present round.</summary>
    public CumulativeRewards[] ShowRewards() => [.. Rows.Where(row => row.LoopTimes == rewardLoop)];

    /// <summary>Answers with the number of things that wait.</summary>
    public int UpdateReardState(out int ready, out int taken, out float from, out float spent)
    {
        var total = spent = Spent;
        from = rewardBase;
        var reached = ShowRewards().ToLookup(row => GoalOf(row) <= total && GoalOf(row) > data.RewardTotal);
        ready = reached[true].Count();
        taken = reached[false].Count(row => GoalOf(row) <= total);
        return reached[true].Sum(static row => row.Rewards.Length);
    }

    /// <summary>Takes everything that is ready.</summary>
    public void GetRewards()
    {
        var (before, spent) = (data.RewardTotal, Spent);
        foreach (var row in ShowRewards().Where(row => GoalOf(row) > before && GoalOf(row) <= spent))
        {
            data.RewardTotal = Math.Max(data.RewardTotal, GoalOf(row));
            GameDataManager.Instance.AddProp(row.Rewards, ChangeReason.CumulativeRewards);
        }
        SetDirty();
        Update();
        RedotMgr.Instance.Track(RedotMgr.RedPathType.CumulativeRewards);
    }

    private float GoalOf(CumulativeRewards row) => row.UnlockPrize + rewardBase;

    /// <summary>Finds the round that the player is in.</summary>
    private void Update()
    {
        var rounds = Rows.Where(static row => row.LoopTimes != Endless).ToArray();
        var end = rounds.Select(static row => row.UnlockPrize).DefaultIfEmpty().Max();
        if (data.RewardTotal < end)
        {
            (rewardBase, rewardLoop) = (0, rounds.First(row => row.UnlockPrize > data.RewardTotal).LoopTimes);
            return;
        }
        var length = Rows.Where(static row => row.LoopTimes == Endless).Select(static row => row.UnlockPrize).DefaultIfEmpty().Max();
        rewardLoop = Endless;
        rewardBase = length > 0 ? data.RewardTotal - (data.RewardTotal - end) % length : data.RewardTotal;
    }
}
