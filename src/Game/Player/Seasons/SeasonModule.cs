namespace Vexa.Game.Player;

/// <summary>The saved season.</summary>
public sealed class SeasonData : IModuleData
{
    public int point { get; set; }

    /// <summary>The season's number.</summary>
    public int idx { get; set; } = 1;

    /// <summary>Steps whose reward was taken, in whatever season.</summary>
    public List<int> rewarded { get; set; } = [];

    /// <summary>The points of other seasons, by their numbers. Whoever comes back to one, because the clock was wrong, goes on there.</summary>
    public Dictionary<int, int> former { get; set; } = [];
}

/// <summary>Points that count for some weeks, and the rewards on their way.</summary>
[Module(29)]
public sealed class SeasonModule : ModuleBase<SeasonData>
{
    private static IReadOnlyList<SeasonCfg> Rows => TableManager.Instance.Config.TbSeason.DataList;

    private static long Now => ServerTimeMgr.Instance.GetNowTimeStamp();

    private static SeasonCfg? Running => Rows.FirstOrDefault(static row => row.StartTime <= Now && Now <= row.EndTime);

    public SeasonData seasonData => data;

    public override void Init()
    {
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.PropChange, OnPropChange));
        AtEnd(GameEventMgr.Instance.Listen(ModuleEvent.NextDayTrigger, RefreshDay));
    }

    public override void InitData()
    {
        base.InitData();
        RefreshDay();
    }

    public bool IsOpen() => Running?.Step == data.idx;

    public SeasonCfg[] GetSteps() => [.. Rows.Where(row => row.Step == data.idx)];

    public bool HasReward() => GetSteps().Any(CanTake);

    public bool CanTake(SeasonCfg row) => row.Step == data.idx && row.Points <= data.point && !data.rewarded.Contains(row.ID);

    public bool RequestGetReward(int id)
    {
        if (Rows.FirstOrDefault(row => row.ID == id) is not { } row || !CanTake(row))
            return false;
        data.rewarded.Add(id);
        SetDirty();
        GameDataManager.Instance.AddProp(row.Reward[0]);
        GameEventMgr.Instance.Send(LobbyEventDefine.SeasonDataChange);
        return true;
    }

    public void RequestAddSeasonPoint(int value)
    {
        if (!IsOpen())
            return;
        data.point += Math.Abs(value);
        SetDirty();
        GameEventMgr.Instance.Send(LobbyEventDefine.SeasonDataChange);
    }

    /// <summary>Each season coin that comes in is a point.</summary>
    private void OnPropChange(int id, int count, int change)
    {
        if (id == (int)PropDefine.SeasonCoin && change > 0)
            RequestAddSeasonPoint(change);
    }

    /// <summary>A season that is over pays what it still owes by letter; a new one begins with nothing.</summary>
    private void RefreshDay()
    {
        var running = Running;
        if (running?.Step == data.idx)
            return;
        SendRest();
        if (running is null)
            return;
        data.former[data.idx] = data.point;
        (data.idx, data.point) = (running.Step, data.former.GetValueOrDefault(running.Step));
        SetDirty();
        GameEventMgr.Instance.Send(LobbyEventDefine.SeasonDataChange);
    }

    private void SendRest()
    {
        var owed = GetSteps().Where(CanTake).ToArray();
        if (owed.Length == 0)
            return;
        data.rewarded.AddRange(owed.Select(static step => step.ID));
        SetDirty();
        MailMgr.Write("赛季结束了", "爬得真高！这是你的奖励，下个赛季见。", owed.SelectMany(static step => step.Reward[0]));
    }
}
