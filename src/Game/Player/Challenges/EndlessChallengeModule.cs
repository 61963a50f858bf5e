namespace Vexa.Game.Player;

/// <summary>The endless towers and their bosses: how high the player has climbed this week, and which chests he has opened on the way.</summary>
[Module(8)]
public sealed class EndlessChallengeModule : ModuleBase<EndlessChallengeData>, IBattleRecord
{
    /// <summary>A chest stands on each tenth layer.</summary>
    public const int LayersAChest = 10;
    private const int LastLayer = 1000;

    /// <summary>The first towers have posters at the fair.</summary>
    private const int Posters = 4;

    public WarType WarType => WarType.EndLess;

    private static IReadOnlyList<EndlessChallengeCfg> Rows => TableManager.Instance.Config.TbEndlessChallenge.DataList;

    public override void Init() => AtEnd(GameEventMgr.Instance.Listen(ModuleEvent.NextDayTrigger, RefreshDay));

    public override void InitData()
    {
        base.InitData();
        AddTowers();
        RefreshDay();
    }

    public override void StartLogic() => UpdateValue();

    public override void UpdateValue() =>
        RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.TowerChest, Enumerable.Range(1, Posters).Count(tower => GetWaitingChest(tower) > 0));

    /// <summary>Every week all begin at the bottom.</summary>
    public void RefreshDay()
    {
        if (ServerTimeMgr.Instance.IsSameWeek(DateTime.UnixEpoch.AddSeconds(data.lastTime)))
            return;
        SendRest();
        data.layer.Clear();
        data.rewarded.Clear();
        AddTowers();
        data.lastTime = ServerTimeMgr.Instance.GetNowTimeStamp();
        SetDirty();
    }

    /// <summary>What was reached and not taken comes by letter.</summary>
    private void SendRest()
    {
        var gifts = new List<PropInfo>();
        foreach (var tower in data.layer.Keys)
        {
            for (; GetWaitingChest(tower) is > 0 and var chest; data.rewarded[tower] = chest)
                gifts.AddRange(GetCfgBylayer(tower, chest)?.ExpandRewards ?? []);
        }
        if (gifts.Count > 0)
            MailMgr.Write("忘在塔里的", "新的一周，高塔都从头开始。这是你忘在宝箱里的东西。", gifts);
    }

    public IEnumerable<SettlePropInfo> GetPassReward(SettleInfo result) =>
        result.Pass ? SettlePropInfo.Of(RowOf(result)?.FixedRewards) : [];

    public void Record(SettleInfo result) => AddEndlessChallengeModuleData(result);

    /// <summary>A victory leads to the next layer.</summary>
    public void AddEndlessChallengeModuleData(SettleInfo result)
    {
        if (!result.Pass || RowOf(result) is not { } row)
            return;
        AddLayer(row.EndlessType);
        // He may come home only after the week.
        GameDataManager.Instance.TitleModule.RefreshAllUnlock();
    }

    public void AddLayer(int type)
    {
        data.layer[type] = Math.Min(data.layer.GetValueOrDefault(type, 1) + 1, LastLayer);
        SetDirty();
    }

    /// <summary>The layer that comes next in a tower, 0 for an unknown one.</summary>
    public int EndlessPassLayer(int type) => data.layer.GetValueOrDefault(type);

    public int GetRewarded(int type) => data.rewarded.GetValueOrDefault(type);

    public bool GetIsAuto(int type) => data.isAuto.GetValueOrDefault(type);

    /// <summary>The first chest that is reached and not taken, by its layer; 0 for none. It has to be taken before the climb goes on.</summary>
    public int GetWaitingChest(int type)
    {
        var next = (GetRewarded(type) / LayersAChest + 1) * LayersAChest;
        return next <= EndlessPassLayer(type) ? next : 0;
    }

    /// <summary>Opens the chest of a tenth layer.</summary>
    public bool SetRewarded(int type, int layer)
    {
        if (layer % LayersAChest != 0)
            return Refuse("层数错误,只有整10层才能领取奖励"); // not shown
        if (GetCfgBylayer(type, layer) is not { ExpandRewards.Length: > 0 } row)
            return Refuse("层数错误,没有配置奖励"); // not shown
        if (GetRewarded(type) >= layer)
            return Refuse("已经领取过"); // not shown
        data.rewarded[type] = layer;
        SetDirty();
        GameDataManager.Instance.EquipmentAndBagModule.ClearCacheInfo();
        GameDataManager.Instance.AddProp(row.ExpandRewards);
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        return true;
    }

    public static EndlessChallengeCfg? GetCfgBylayer(int type, int layer) =>
        Rows.FirstOrDefault(row => row.EndlessType == type && row.MinLayer <= layer && layer <= row.MaxLayer);

    public void SetIsAuto(int type, bool isAuto)
    {
        data.isAuto[type] = isAuto;
        SetDirty();
    }

    private static EndlessChallengeCfg? RowOf(SettleInfo result) =>
        TableManager.Instance.Config.TbEndlessChallenge.GetOrDefault(result.EchoInfo.Index);

    private static bool Refuse(string why)
    {
        Log.Error(why);
        return false;
    }

    private void AddTowers()
    {
        foreach (var row in Rows)
            data.layer.TryAdd(row.EndlessType, 1);
    }
}
