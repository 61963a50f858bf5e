using CManager;
using CTools;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vexa.Game.Player;

/// <summary>The saved prizes of the rankings.</summary>
public sealed class RankData : IModuleData
{
    /// <summary>Those that were taken this week, by the numbers of their marks.</summary>
    public Dictionary<int, int> rankReward { get; set; } = [];

    /// <summary>When the week was last looked at, in Unix time.</summary>
    public long lastTime { get; set; }
}

/// <summary>The rankings, and what the back end tells of other players, who are asked for once in a run.</summary>
[Module(18)]
public sealed class RankModule : ModuleBase<RankData>
{
    private const int PageLength = 10;

    private readonly Dictionary<int, RankBoard> boards = [];
    private readonly Dictionary<int, PlayerDescData> allPlayerDescData = [];
    private List<RankPlayerInfo> firstRewardRankDt = [];

    /// <summary>The rival of a duel; -1 for none.</summary>
    public int targetPvpPlayerUid { get; set; } = -1;

    public override void Init() => AtEnd(GameEventMgr.Instance.Listen(ModuleEvent.NextDayTrigger, RefreshDay));

    public override void InitData()
    {
        base.InitData();
        RefreshDay();
    }

    /// <summary>Asks who was first at each mark. RequestRankListFinish tells when that is known.</summary>
    public void RequestGetFirstRewardRankDt()
    {
        if (HttpManager.IsReady)
            HttpManager.SendCommand("GetFirstRankDt", new JObject { ["token"] = LoginManager.Token }, OnFirstRankDt, Tell);
    }

    /// <summary>Takes in who was first.</summary>
    public void OnFirstRankDt(JObject answer)
    {
        if ((int?)answer["code"] is 0 && answer["Data"] is JArray entries)
            firstRewardRankDt = [.. entries.Select(RankPlayerInfo.Read).OfType<RankPlayerInfo>()];
        else
            Log.Error("首次达成数据返回出错。");
        Tell();
    }

    /// <summary>Who was the first to get that far on a board; none while nobody has.</summary>
    public RankPlayerInfo? GetfirstRankDt(int source, int rankType) => firstRewardRankDt.Find(entry => entry.source == KeyOf(source, rankType));

    /// <summary>Whether the player has had the prize for it this week.</summary>
    public bool IsRewarded(int source, int rankType) => data.rankReward.ContainsKey(KeyOf(source, rankType));

    /// <summary>Takes that prize, once a week.</summary>
    public bool ReqestGetFirstReward(int source, int rankType)
    {
        var row = TableManager.Instance.Config.TbRankFirstReward.DataList.FirstOrDefault(row => row.Source == source && row.RankType == rankType);
        if (row is null || !data.rankReward.TryAdd(KeyOf(source, rankType), 1))
            return false;
        SetDirty();
        GameDataManager.Instance.AddProp(row.Reward);
        return true;
    }

    public RankBoard GetRankData(int rankType)
    {
        if (!boards.TryGetValue(rankType, out var board))
            boards.Add(rankType, board = new RankBoard());
        return board;
    }

    /// <summary>Whoever looks at the boards again sees how they stand by then, and himself on them as he is.</summary>
    public void ForgetBoards()
    {
        boards.Clear();
        allPlayerDescData.Remove(LoginManager.PlayerUid);
    }

    /// <summary>A place of a board, from 0; none while it is not known.</summary>
    public RankPlayerInfo? GetOneRankData(int rankType, int index) => GetRankData(rankType).Places.ElementAtOrDefault(index);

    /// <summary>Tells the back end how far the player has come on a board.</summary>
    /// <param name="checkFirst">Whether he may have been the first: 1 or 0.</param>
    public static void RequestSetRankDt(int rankType, int source, int checkFirst)
    {
        if (!HttpManager.IsReady)
            return;
        var me = GameDataManager.Instance.PlayerModule;
        var description = new RankPlayerDescInfo
        {
            playerUid = LoginManager.PlayerUid, head = me.Icon, frame = me.Frame, name = me.PlayerName, lv = (int)me.Level.Value, time = ServerTimeMgr.Instance.GetNowTimeStamp(),
        };
        HttpManager.SendCommand("SetRankPoint", new JObject
        {
            ["rankType"] = rankType, ["playerUid"] = LoginManager.PlayerUid, ["source"] = source, ["playerDtStr"] = JsonConvert.SerializeObject(description),
            ["token"] = LoginManager.Token, ["checkFirst"] = checkFirst,
        }, static answer =>
        {
            if ((int?)answer["code"] is not 0)
                Log.Error("SetRankPoint: {0}", answer["code"]);
        });
    }

    /// <summary>Asks for the places that follow those of a board that are known. RequestRankListFinish tells when they are there.</summary>
    public void RequestRankDt(int rankType)
    {
        var board = GetRankData(rankType);
        if (board.IsWhole || !HttpManager.IsReady)
            return;
        HttpManager.SendCommand("GetRankDt", new JObject
        {
            ["rankType"] = rankType, ["playerUid"] = LoginManager.PlayerUid, ["page"] = board.Places.Count / PageLength, ["token"] = LoginManager.Token,
        }, answer => OnRankDt(rankType, answer), Tell);
    }

    /// <summary>Asks for somebody's hero, equipment and talents. The answer about somebody unknown is nothing.</summary>
    public void RequestOtherPlayerDt(int targetUid, Action<PlayerDescData?> callback)
    {
        if (allPlayerDescData.TryGetValue(targetUid, out var known) || !HttpManager.IsReady)
        {
            callback(known);
            return;
        }
        HttpManager.SendCommand("GetOtherPlayerDt", new JObject { ["targetUid"] = targetUid, ["token"] = LoginManager.Token }, answer =>
        {
            var records = (int?)answer["code"] is 0 ? answer["Data"] as JObject : null;
            if (records is null)
                Log.Error("请求其他玩家数据返回出错。");
            callback(records is null ? null : OnOtherPlayerDt(targetUid, records));
        }, () => callback(null));
    }

    /// <summary>Takes in what somebody has.</summary>
    public PlayerDescData OnOtherPlayerDt(int targetUid, JObject records) => allPlayerDescData[targetUid] = PlayerDescData.Read(records);

    public PlayerDescData? GetTargetPvpPlayerDescData() => allPlayerDescData.GetValueOrDefault(targetPvpPlayerUid);

    /// <summary>Takes in a page of a board.</summary>
    public void OnRankDt(int rankType, JObject answer)
    {
        if ((int?)answer["code"] is 0 && answer["Data"] is JObject page)
            TakePage(GetRankData(rankType), page);
        else
            Log.Error("请求排行榜数据失败");
        Tell();
    }

    private static void TakePage(RankBoard board, JObject page)
    {
        // One that was asked for before the board was forgotten has lost its place.
        var first = PageLength * ((int?)page["page"] ?? 0);
        if (first > board.Places.Count)
            return;
        var entries = (page["rankList"] as JArray ?? []).Select(RankPlayerInfo.Read).OfType<RankPlayerInfo>().ToArray();
        board.MeIndex = (int?)page["meIndex"] ?? 0;
        board.Me = RankPlayerInfo.Read(page["meDt"]);
        board.IsWhole = entries.Length < PageLength;
        // The same page may have been asked for twice.
        board.Places.RemoveRange(first, Math.Min(entries.Length, board.Places.Count - first));
        board.Places.InsertRange(first, entries);
    }

    private static int KeyOf(int source, int rankType) => rankType + 10 * source;

    private void RefreshDay()
    {
        if (ServerTimeMgr.Instance.IsSameWeek(DateTime.UnixEpoch.AddSeconds(data.lastTime)))
            return;
        data.rankReward.Clear();
        data.lastTime = ServerTimeMgr.Instance.GetNowTimeStamp();
        SetDirty();
    }

    private static void Tell()
    {
        GameEventMgr.Instance.Send(LobbyEventDefine.RequestRankListFinish);
        NotifyManager.Instance.Notify(EventEnum.E.RequestRankFinish);
    }
}
