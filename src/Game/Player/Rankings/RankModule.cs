using Newtonsoft.Json.Linq;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.Online;

namespace Vexa.Game.Player;

/// <summary>The rankings, and what the back end tells of other players. All of it is asked for once in a run.</summary>
[Module(18)]
public sealed class RankModule : ModuleBase
{
    private const int PageLength = 10;

    private readonly Dictionary<int, RankBoard> boards = [];
    private readonly Dictionary<int, PlayerDescData> allPlayerDescData = [];

    /// <summary>The rival of a duel; -1 for none.</summary>
    public int targetPvpPlayerUid { get; set; } = -1;

    public RankBoard GetRankData(int rankType)
    {
        if (!boards.TryGetValue(rankType, out var board))
            boards.Add(rankType, board = new RankBoard());
        return board;
    }

    /// <summary>Asks for the places that follow those of a board that are known. RequestRankListFinish tells when they are there.</summary>
    public void RequestRankDt(int rankType)
    {
        var board = GetRankData(rankType);
        if (board.IsWhole || !HttpManager.IsReady)
            return;
        HttpManager.SendCommand("GetRankDt", new JObject
        {
            ["rankType"] = rankType, ["playerUid"] = GameRun.Host.Preferences.GetInt("UID"), ["page"] = board.Places.Count / PageLength, ["token"] = LoginManager.Token,
        }, answer => OnRankDt(rankType, answer), Tell);
    }

    /// <summary>Asks for somebody's hero, equipment and talents; there is no answer about somebody unknown.</summary>
    public void RequestOtherPlayerDt(int targetUid, Action<PlayerDescData> callback)
    {
        if (allPlayerDescData.TryGetValue(targetUid, out var known))
        {
            callback(known);
            return;
        }
        if (!HttpManager.IsReady)
            return;
        HttpManager.SendCommand("GetOtherPlayerDt", new JObject { ["targetUid"] = targetUid, ["token"] = LoginManager.Token }, answer =>
        {
            if (answer["Data"] is JObject records)
                callback(OnOtherPlayerDt(targetUid, records));
            else
                Log.Error("请求其他玩家数据返回出错。");
        });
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
        var entries = (page["rankList"] as JArray ?? []).Select(RankPlayerInfo.Read).OfType<RankPlayerInfo>().ToArray();
        board.MeIndex = (int?)page["meIndex"] ?? 0;
        board.Me = RankPlayerInfo.Read(page["meDt"]);
        board.IsWhole = entries.Length < PageLength;
        // The same page may have been asked for twice.
        var first = Math.Min(board.Places.Count, PageLength * ((int?)page["page"] ?? 0));
        board.Places.RemoveRange(first, Math.Min(entries.Length, board.Places.Count - first));
        board.Places.InsertRange(first, entries);
    }

    private static void Tell() => GameEventMgr.Instance.Send(LobbyEventDefine.RequestRankListFinish);
}
