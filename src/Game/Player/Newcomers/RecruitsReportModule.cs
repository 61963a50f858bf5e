using GameConfig.Player;

namespace Vexa.Game.Player;

/// <summary>What a newcomer has taken of his gifts, and since when he gets them.</summary>
public sealed class RecruitsReportModuleData : IModuleData
{
    /// <summary>By day, from 0, how often its gift was taken.</summary>
    public Dictionary<int, int> RewardState { get; set; } = [];

    /// <summary>The days on which he was there, with the first.</summary>
    public int SignDay { get; set; }
    public DateTime UnLockTime { get; set; }
    public List<int> RewardChapter { get; set; } = [];
}

/// <summary>Gifts for a newcomer's first days, each once more for an advert, and for his first chapters. After nine days it is over.</summary>
[Module(20)]
public sealed class RecruitsReportModule : ModuleBase<RecruitsReportModuleData>
{
    /// <summary>How it stands with the gift of a day.</summary>
    public enum ClaimState { None = 0, Claim = 1, ADClaim = 2, Time = 3, Lock = 4, Claimed = 5 }

    private const int ActiveTime = 9;

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>The midnight that ends it.</summary>
    public DateTime EndTime => data.UnLockTime.Date.AddDays(ActiveTime);

    private static bool IsOpen => FunctionUnlockMgr.Instance.IsAction(FunctionType.RecruitsReport);

    public override void Init()
    {
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.FunctionUnlockEvent, UnLock));
        AtEnd(GameEventMgr.Instance.Listen(ModuleEvent.NextDayTrigger, NextDay));
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.UpdateRedStateEvent, UpdateRedState));
    }

    public override void InitData()
    {
        base.InitData();
        data.UnLockTime = GameDataManager.Instance.PlayerModule.PutRight(data.UnLockTime);
    }

    public override void StartLogic()
    {
        CloseWhenOver();
        UpdateRedState();
    }

    public ClaimState GetStateById(int day) => day > data.SignDay ? ClaimState.Lock : day == data.SignDay ? ClaimState.Time : data.RewardState.GetValueOrDefault(day) switch
    {
        0 => ClaimState.Claim,
        1 => ClaimState.ADClaim,
        _ => ClaimState.Claimed,
    };

    public static PropInfo[] GetRewardsById(int day) => Rows.TbRecruitsReport.GetOrDefault(day)?.Rewards.FirstOrDefault() ?? [];

    /// <summary>Gives what a day holds, the second time for an advert; false when it is not due.</summary>
    public bool ClaimRewards(int day)
    {
        if (GetStateById(day) is not (ClaimState.Claim or ClaimState.ADClaim))
            return false;
        data.RewardState[day] = data.RewardState.GetValueOrDefault(day) + 1;
        Grant(GetRewardsById(day), TAPropertyName.login_rewards, day);
        return true;
    }

    /// <summary>Not everything was taken yet.</summary>
    public bool IsActive() => Rows.TbRecruitsReport.DataList.Any(day => GetStateById(day.ID) != ClaimState.Claimed);

    /// <summary>Some day's gift waits.</summary>
    public bool IsHaveRewards() => IsOpen && Rows.TbRecruitsReport.DataList.Any(day => GetStateById(day.ID) is ClaimState.Claim or ClaimState.ADClaim);

    public bool IsRewardChapter(int chapter) => data.RewardChapter.Contains(chapter);

    public static bool IsPassed(RecruitsChapter gift) => gift.ID < GameDataManager.Instance.AreaChapterModule.GetUnLockChapterId();

    /// <summary>Some chapter's gift waits.</summary>
    public bool IsHaveChapterReward() => Rows.TbRecruitsChapter.DataList.Any(gift => !IsRewardChapter(gift.ID) && IsPassed(gift));

    public bool ClaimChapterRewards(RecruitsChapter gift)
    {
        if (IsRewardChapter(gift.ID) || !IsPassed(gift))
            return false;
        data.RewardChapter.Add(gift.ID);
        Grant(gift.ChapterRewards, TAPropertyName.chapter_rewards, gift.ID);
        return true;
    }

    private void Grant(PropInfo[] rewards, TAPropertyName kind, int id)
    {
        SetDirty();
        GameDataManager.Instance.AddProp(rewards);
        UpdateRedState();
        GameEventMgr.Instance.Send(LobbyEventDefine.RecruitReportStateChangeEvent);
        TAMgr.Track(TAEventName.recruits_report, (kind, id));
    }

    private void UnLock(int function)
    {
        if (function != (int)FunctionType.RecruitsReport)
            return;
        data.UnLockTime = ServerTimeMgr.Instance.GetNowTime();
        if (data.SignDay == 0)
            NextDay();
    }

    private void NextDay()
    {
        if (!IsOpen)
            return;
        data.SignDay++;
        SetDirty();
        CloseWhenOver();
        GameEventMgr.Instance.Send(LobbyEventDefine.RecruitReportStateChangeEvent);
        GameEventMgr.Instance.Send(LobbyEventDefine.UpdateRedStateEvent);
    }

    /// <summary>What a wrong clock had ended is open again with the right one.</summary>
    private void CloseWhenOver()
    {
        if (ServerTimeMgr.Instance.GetNowTime() < EndTime)
            FunctionUnlockMgr.Instance.RemoveOverDue(FunctionType.RecruitsReport);
        else if (IsOpen)
            FunctionUnlockMgr.Instance.SetOverDue(FunctionType.RecruitsReport);
    }

    private void UpdateRedState() => RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.RecruitsReportBtn, IsHaveRewards() || IsHaveChapterReward() ? 1 : 0);
}
