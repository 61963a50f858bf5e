using GameConfig.Chapter;

namespace Vexa.Game.Player;

/// <summary>How often the player has tried today's challenges, and how many floors he has defended.</summary>
[Module(7)]
public sealed partial class ChallengeModule : ModuleBase<ChallengeData>, IBattleRecord
{
    public WarType WarType => WarType.Challenge;

    /// <summary>There is one defence challenge.</summary>
    public static DefenceChallenge DefenceRow => TableManager.Instance.Config.TbDefenceChallenge.DataList[0];

    private static DateTime Now => ServerTimeMgr.Instance.GetNowTime();

    public override void StartLogic()
    {
        UpdateRedState();
        foreach (var info in data.ActivityChallengeInfo.Values)
            Renew(info);
    }

    /// <summary>Today's tries of a challenge.</summary>
    public ActivityChallengeInfo GetActivityChallengeInfo(int id)
    {
        if (!data.ActivityChallengeInfo.TryGetValue(id, out var info))
            data.ActivityChallengeInfo[id] = info = new ActivityChallengeInfo { ResetTime = Now };
        Renew(info);
        return info;
    }

    public void AddActivityChallengeCount(int id, int count)
    {
        GetActivityChallengeInfo(id).ChallengeTimes += count;
        SetDirty();
    }

    /// <summary>The handicaps of a challenge.</summary>
    public static int[] GetActivityChapterEntry(int id) => TableManager.Instance.Config.TbActivityChallenge[id].DebuffEntryArr;

    public int GetDefenceChallengeCurrentFloor() => data.DefenceChallengeInfo.CurentFloor;

    public void SettleDefenceChallenge(bool isPass)
    {
        var defence = data.DefenceChallengeInfo;
        if (!isPass)
            return;
        defence.CurentFloor = Math.Min(defence.CurentFloor + 1, DefenceRow.MaxFloor);
        SetDirty();
    }

    /// <summary>A rank has a chest instead.</summary>
    public IEnumerable<SettlePropInfo> GetPassReward(SettleInfo result) => IsForRank(result.EchoInfo) ? [] : GetDefenceChallengeReward(result.Pass);

    public void Record(SettleInfo result)
    {
        if (!IsForRank(result.EchoInfo))
            SettleDefenceChallenge(result.Pass);
        else if (result.Pass)
            AddChapterRank(result.EchoInfo.Index, result.EchoInfo.Dif - BattleDiff.Dif1);
    }

    /// <summary>What the floor gives that is defended now; those past the last list give what that one does.</summary>
    public IEnumerable<SettlePropInfo> GetDefenceChallengeReward(bool isPass) =>
        isPass && DefenceRow.ClearanceRewards is { Length: > 0 } lists
            ? SettlePropInfo.Of(lists[Math.Min(data.DefenceChallengeInfo.CurentFloor, lists.Length - 1)])
            : [];

    /// <summary>A new day brings new tries, also while the game is running.</summary>
    private static void Renew(ActivityChallengeInfo info)
    {
        if (!ServerTimeMgr.Instance.IsSameDay(info.ResetTime))
            (info.ChallengeTimes, info.ResetTime) = (0, Now);
    }
}
