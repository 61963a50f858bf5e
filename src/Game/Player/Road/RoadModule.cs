using GameConfig.Declaring;

namespace Vexa.Game.Player;

/// <summary>The saved stages of the road.</summary>
public sealed class RoadData : IModuleData
{
    /// <summary>The stages that are open: 1 once their chest was taken, 0 before.</summary>
    [Row(nameof(Tables.TbRoadCfg))]
    public Dictionary<int, int> unlockDt { get; set; } = [];
}

/// <summary>The road that leads through the whole game: a stage opens with what the player has reached, and each has a chest.</summary>
[Module(32)]
public sealed class RoadModule : ModuleBase<RoadData>
{
    private const int Waits = 0;
    private const int Taken = 1;

    private static Table<int, RoadCfg> Rows => TableManager.Instance.Config.TbRoadCfg;

    private static GameDataManager Player => GameDataManager.Instance;

    /// <summary>Whether a condition holds.</summary>
    public static bool CheckHaveUnockOne(RoadLimit limit) => limit.Type switch
    {
        RoadLimitType.GUIDE => Player.GuideModule.IsGuideComplete(limit.Param),
        RoadLimitType.AREA_CHAPTER => Player.AreaChapterModule.GetUnLockChapterId() > limit.Param,

        // The towers count from 1, and so do the bosses that follow the first of them.
        >= RoadLimitType.ENDLESS and <= RoadLimitType.BOSS5 =>
            Player.EndlessChallengeModule.EndlessPassLayer(limit.Type - RoadLimitType.ENDLESS + 1) >= limit.Param,
        _ => true,
    };

    /// <summary>Whether a stage is open, after opening it if it is due. It never closes again.</summary>
    public bool CheckHaveUnock(int id)
    {
        if (data.unlockDt.ContainsKey(id))
            return true;
        if (!Rows[id].Limit.All(CheckHaveUnockOne))
            return false;
        data.unlockDt[id] = Waits;
        GameEventMgr.Instance.Send(LobbyEventDefine.RoadUnlock);
        return true;
    }

    public void RefreshAllUnlock()
    {
        foreach (var row in Rows.DataList)
            CheckHaveUnock(row.ID);
    }

    /// <summary>Takes a stage's chest, once.</summary>
    public bool RequestReward(int id)
    {
        if (!CheckHaveUnock(id))
        {
            Log.Error("系统未解锁");
            return false;
        }
        if (RewardIsGeted(id))
        {
            Log.Error("奖励已领取");
            return false;
        }
        data.unlockDt[id] = Taken;
        Player.AddProp(Rows[id].Reward);
        SetDirty();
        return true;
    }

    /// <summary>A stage is open whose chest was not taken yet.</summary>
    public bool HasReward => data.unlockDt.ContainsValue(Waits);

    public bool RewardIsGeted(int id) => data.unlockDt.GetValueOrDefault(id) == Taken;

    /// <summary>The last stage before the first that is closed; the first one counts as open.</summary>
    public int GetUnlockPassMaxId()
    {
        var open = Rows.DataList.TakeWhile(row => data.unlockDt.ContainsKey(row.ID)).LastOrDefault();
        return open?.ID ?? Rows.DataList[0].ID;
    }
}
