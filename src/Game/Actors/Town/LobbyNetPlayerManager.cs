/*
 * Keeps the places of other players in one dictionary and mirrors them as actors on the running
 * stage. Server messages come in through NotifyManager: entering adds an entry and requests the
 * player's data, moving replaces the entry and sends the actor walking, leaving removes both. In
 * the other direction, the local player's moves and stops go through Tell to the server. The
 * dictionary is filled even while no stage runs, so the server handlers look up Stage anew and do
 * without an actor when it is null.
 */
using CManager;
using Newtonsoft.Json.Linq;
using static CManager.NetSturct;
using static CTools.EventEnum;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>Tells the server where the player walks, and shows other players where they are.</summary>
public sealed class LobbyNetPlayerManager : Singleton<LobbyNetPlayerManager>
{
    private const double LeastInterval = 2;

    private readonly Dictionary<int, NetPlace> allLobbyPlayerDtDic = [];
    /// <summary>
    /// Starting at negative infinity makes the first difference infinite, so the first move is sent
    /// at once.
    /// </summary>
    private double lastSyncIntervalTime = double.NegativeInfinity;

    /// <summary>Where the other players are, by their uid.</summary>
    public IReadOnlyDictionary<int, NetPlace> AllLobbyPlayerDtDic => allLobbyPlayerDtDic;

    private static KovraManager? Stage => KovraGroupManager.Instance.MainRPG is { IsRuning: true } stage ? stage : null;

    public override void InitManager()
    {
        base.InitManager();
        NotifyManager.Instance.RegistNotify<CommonMsg>(E.GCPlayerEnterLobby, OnGCPlayerEnterLobby, this);
        NotifyManager.Instance.RegistNotify<CommonMsg>(E.GCPlayerLeaveLobby, OnGCPlayerLeaveLobby, this);
        NotifyManager.Instance.RegistNotify<CommonMsg>(E.GCPlayerMove, OnGCPlayerMove, this);
        NotifyManager.Instance.RegistNotify<Vector2, float>(E.PlayerMove, OnPlayerMove, this);
        NotifyManager.Instance.RegistNotify<Vector2, float>(E.PlayerStopMove, OnPlayerStopMove, this);
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        allLobbyPlayerDtDic.Clear();
        NotifyManager.Instance.RemoveNotify<CommonMsg>(E.GCPlayerEnterLobby, OnGCPlayerEnterLobby);
        NotifyManager.Instance.RemoveNotify<CommonMsg>(E.GCPlayerLeaveLobby, OnGCPlayerLeaveLobby);
        NotifyManager.Instance.RemoveNotify<CommonMsg>(E.GCPlayerMove, OnGCPlayerMove);
        NotifyManager.Instance.RemoveNotify<Vector2, float>(E.PlayerMove, OnPlayerMove);
        NotifyManager.Instance.RemoveNotify<Vector2, float>(E.PlayerStopMove, OnPlayerStopMove);
    }

    /// <summary>Not more often than every two seconds.</summary>
    public void OnPlayerMove(Vector2 place, float angle)
    {
        var now = GameRun.Scene.Clocks.Engine.Now;
        // After a send at 10.0, a move at 11.9 is dropped and one at 12.0 goes out, because the
        // difference is no longer below 2.
        if (now - lastSyncIntervalTime < LeastInterval)
            return;
        lastSyncIntervalTime = now;
        Tell(place, angle, isMoving: true);
    }

    /// <summary>
    /// Stops bypass the interval and leave its clock alone, so the server learns the resting place
    /// even right after a move was sent.
    /// </summary>
    public void OnPlayerStopMove(Vector2 place, float angle) => Tell(place, angle, isMoving: false);

    /// <summary>Another player came; on a running stage he gets an actor as soon as it is known who he is.</summary>
    public void OnGCPlayerEnterLobby(CommonMsg message)
    {
        var uid = message.Number("playerUid");
        var place = new NetPlace(0, message.Number("x"), message.Number("z"), 0, 0);
        // TryAdd keeps an entry that is already there, so a repeated enter message can't overwrite
        // a newer place from a move.
        allLobbyPlayerDtDic.TryAdd(uid, place);
        if (Stage is null || Stage.PlayerManager.FindPlayerByUid(uid) is not null || Stage.PlayerManager.PlayerIsLoading(uid))
            return;
        // The data arrives later through a callback; this number lets it notice that the stage was
        // reset in between.
        var start = Stage.CurrResetIndex;
        GameDataManager.Instance.RankModule.RequestOtherPlayerDt(uid, player =>
        {
            // Everything is checked again because the world may have changed while waiting. A
            // player who left has no entry any more and gets no actor; one who moved starts at his
            // newest place, not at the one in the enter message.
            if (player is null || !IsActivity || Stage is not { } stage || stage.CurrResetIndex != start || !allLobbyPlayerDtDic.TryGetValue(uid, out var newest))
                return;
            var station = new SceneStationInfo { pos = newest.Position };
            if (stage.PlayerInitManager.CreateOneSelfPlayer(uid, RoleManager.Instance.FindHeroByData(player), station, CHARACTER_TYPE.PLAYER) is { } hero)
                stage.PlayerManager.InitPlayer(hero);
        });
    }

    public void OnGCPlayerLeaveLobby(CommonMsg message)
    {
        var uid = message.Number("playerUid");
        allLobbyPlayerDtDic.Remove(uid);
        // ActorOf finds nothing without a running stage, so Stage can't be null once an actor was
        // found.
        if (ActorOf(uid) is not null)
            Stage!.PlayerManager.RemovePlayerByPlayerUid(uid);
    }

    /// <summary>His actor walks to where he is, and turns by itself.</summary>
    public void OnGCPlayerMove(CommonMsg message)
    {
        var uid = message.Number("playerUid");
        // Moves of unknown players are dropped; otherwise a late message would bring back the
        // entry of someone who has left.
        if (!allLobbyPlayerDtDic.ContainsKey(uid))
            return;
        var place = new NetPlace(message.Number("sceneId"), message.Number("x"), message.Number("z"), message.Number("angle"), message.Number("state"));
        // Stored before the actor is looked up, so an actor still to be created starts from here.
        allLobbyPlayerDtDic[uid] = place;
        if (ActorOf(uid) is { IsActivity: true } actor)
            actor.PlayerNavControl.MoveToTargetPos(place.Position);
    }

    /// <summary>Another player's actor, perhaps still on its way. The stage's own characters may have the number of a player.</summary>
    private static KovraPlayerControl? ActorOf(int uid) => Stage is not { PlayerManager: var all } ? null
        : all.AllPlayerDic.Values.Concat(all.AllLoadingPlayerList).FirstOrDefault(actor =>
            actor.PlayerData is { character_type: CHARACTER_TYPE.PLAYER } player && player.uid == uid);

    /// <summary>The server's ground has x and z; here that is x and y.</summary>
    private static void Tell(Vector2 place, float angle, bool isMoving) => ActorMessages.Send(CMD.CGPlayerMove, new JObject
    {
        ["playerUid"] = LoginManager.PlayerUid,
        ["monsterUid"] = 0,
        ["sceneId"] = KovCopyManager.Instance.copyCfgId,
        ["x"] = ActorMessages.ToHundredths(place.X),
        ["z"] = ActorMessages.ToHundredths(place.Y),
        ["angle"] = ActorMessages.ToHundredths(angle),
        ["state"] = isMoving ? 1 : 0,
    });

    /// <summary>Where another player is, as the server tells it.</summary>
    public readonly record struct NetPlace(int SceneId, int X, int Z, int Angle, int State)
    {
        /// <summary>
        /// Undoes the rounding to hundredths: 1.234 travels as 123 and comes back as 1.23.
        /// </summary>
        public Vector2 Position => new(ActorMessages.FromHundredths(X), ActorMessages.FromHundredths(Z));
    }
}
