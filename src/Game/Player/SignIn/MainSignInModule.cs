using GameConfig.Player;

namespace Vexa.Game.Player;

/// <summary>A reward for each day on which the player comes, thirty in a row. Days on which he stays away cost him nothing.</summary>
[Module(15)]
public sealed class MainSignInModule : ModuleBase<SingInData>
{
    public static readonly EventId SignInStateChanged = new(nameof(SignInStateChanged));

    /// <summary>The next thirty days have begun.</summary>
    public static readonly EventId RefreshSignInView = new(nameof(RefreshSignInView));

    public const int DayRewardCountLimit = 30;
    public const int BigRewardEvery = 5;

    /// <summary>A cycle ends with the day after its last reward, so that its big rewards can still be taken.</summary>
    private bool IsCycleOver => data.SingInDay > 0 && data.SingInDay % DayRewardCountLimit == 0;

    private int CollectedOfCycle => IsCycleOver && data.IsSignIn ? DayRewardCountLimit : data.SingInDay % DayRewardCountLimit;

    public override void Init()
    {
        AtEnd(GameEventMgr.Instance.Listen(ModuleEvent.NextDayTrigger, NextDay));
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.UpdateRedStateEvent, UpdateRedState));
    }

    public override void StartLogic() => UpdateRedState();

    /// <summary>Days collected in a whole life.</summary>
    public int GetSinginDay() => data.SingInDay;

    /// <summary>The day of the cycle that comes next.</summary>
    public int GetCanClaimDay() => CollectedOfCycle + 1;

    /// <summary>Whether a day can be collected now: the next one, once a day.</summary>
    public bool IsCanClaimReward(int day) => day == GetCanClaimDay() && !data.IsSignIn;

    /// <summary>Whether a day is still to be collected.</summary>
    public bool IsClaimReward(int day) => day > CollectedOfCycle;

    /// <summary>Whether the big reward of a day was taken.</summary>
    public bool IsRewardBigReward(int day) => data.BigRewardDayList.Contains(day);

    /// <summary>Once a cycle, for whoever has come on so many days in his life.</summary>
    public bool CanTakeBigReward(int day) => day % BigRewardEvery == 0 && day <= data.SingInDay && !IsRewardBigReward(day);

    public PropInfo GetRewardInfo(int day) => DayOf(day).SignInRewards;

    public bool RewardIsHightLight(int day) => DayOf(day).IsHighlight;

    public bool TryGetReward(int day)
    {
        if (!IsCanClaimReward(day))
            return false;
        var reward = GetRewardInfo(day);
        data.SingInDay++;
        data.IsSignIn = true;
        Grant(reward);
        return true;
    }

    public bool CostBigRewardDayListCount(int day)
    {
        if (!CanTakeBigReward(day))
            return false;
        data.BigRewardDayList.Add(day);
        Grant(GetRewardInfo(day));
        return true;
    }

    public void UpdateRedState() =>
        RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.SignInNode, !data.IsSignIn || Enumerable.Range(1, DayRewardCountLimit).Any(CanTakeBigReward) ? 1 : 0);

    /// <summary>The calendar that runs, from 1.</summary>
    public int GetCircleID() => (data.SingInDay - (IsCycleOver && data.IsSignIn ? 1 : 0)) / DayRewardCountLimit + 1;

    /// <summary>Later calendars without rows of their own repeat the last one.</summary>
    public static SignIn GetSignIn(int circle)
    {
        var rows = TableManager.Instance.Config.TbSignIn.DataList.OrderBy(static row => row.CircleID).ToArray();
        return rows.LastOrDefault(row => row.CircleID <= circle) ?? rows[0];
    }

    private SinInData DayOf(int day) => GetSignIn(GetCircleID()).SignInData[day - 1];

    private void Grant(PropInfo reward)
    {
        SetDirty();
        GameDataManager.Instance.AddProp([reward]);
        UpdateRedState();
        GameEventMgr.Instance.Send(SignInStateChanged);
    }

    private void NextDay()
    {
        if (!FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.Sign))
            return;
        var begins = IsCycleOver && data.IsSignIn;
        data.IsSignIn = false;
        if (begins)
        {
            data.BigRewardDayList.Clear();
            GameEventMgr.Instance.Send(RefreshSignInView);
        }
        SetDirty();
        UpdateRedState();
        GameEventMgr.Instance.Send(SignInStateChanged);
    }
}
