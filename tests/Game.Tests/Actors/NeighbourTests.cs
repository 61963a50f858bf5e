/*
 * Drives the lobby's other players and the chat without a network. Messages that the game sends
 * land in a list as parsed JSON, and server messages are imitated by raising the event that bears
 * the command's number. The tests then let time run and look at the actors, the lobby dictionary
 * and the chat lines. The constructor must set up the sink and the managers first, since every
 * test relies on one or the other.
 */
using System.Numerics;
using CManager;
using CTools;
using GameConfig;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Vexa.Game.Actors;
using Vexa.Game.Player;

namespace Vexa.Game.Tests.Actors;

/// <summary>Other players: where they are, and what they say.</summary>
public sealed class NeighbourTests : ActorFixture
{
    private const int Neighbour = 77;

    private readonly List<JObject> sent = [];

    public NeighbourTests()
    {
        // Replaces the way out, so that a test can read back what would have gone to the server.
        // xUnit builds a new instance for each case, so the list starts empty.
        ActorMessages.SendTo(text => sent.Add(JObject.Parse(text)));
        LobbyNetPlayerManager.Instance.InitManager();
        ChatManager.Instance.InitManager();
        GameDataManager.Instance.RankModule.OnOtherPlayerDt(Neighbour, []);
    }

    [Fact]
    public void Steps_are_told_every_two_seconds_and_stops_at_once()
    {
        // At 0 s the step is sent, at 1.5 s another is held back, and the stop goes out at once.
        // The step at 2.1 s is sent again, only 0.6 s after the stop, so a stop does not begin a
        // new two-second wait.
        var place = new Vector2(12.345f, -7.5f);
        Move(EventEnum.E.PlayerMove);
        Run(1.5);
        Move(EventEnum.E.PlayerMove);
        Move(EventEnum.E.PlayerStopMove);
        Run(0.6);
        Move(EventEnum.E.PlayerMove);
        Assert.Equal([1, 0, 1], sent.Select(static message => (int)message["data"]!["state"]!));
        // Places and angles travel as whole hundredths: 12.345 becomes 1234, -7.5 becomes -750 and
        // 180 degrees become 18000.
        Assert.Equal(
            """{"cmd":1001,"ret":{"code":0,"msg":null},"data":{"playerUid":0,"monsterUid":0,"sceneId":0,"x":1234,"z":-750,"angle":18000,"state":1}}""",
            sent[0].ToString(Formatting.None));

        void Move(EventEnum.E what) => NotifyManager.Instance.Notify(what, place, 180f);
    }

    [Fact]
    public void Another_player_comes_walks_and_leaves()
    {
        // A move from somebody who has not entered must not create an entry for him.
        Hear(NetSturct.CMD.GCPlayerMove, new { playerUid = Neighbour, x = 1 });
        Assert.Empty(LobbyNetPlayerManager.Instance.AllLobbyPlayerDtDic);
        Hear(NetSturct.CMD.GCPlayerEnterLobby, new { playerUid = Neighbour, x = 150, z = -50 });
        // The second entry repeats the first on purpose: the single leave further down must still
        // remove everything.
        Hear(NetSturct.CMD.GCPlayerEnterLobby, new { playerUid = Neighbour, x = 150, z = -50 });
        Run(1);
        var actor = Stage.PlayerManager.FindPlayerByUid(Neighbour)!;
        Assert.Equal(new Vector2(1.5f, -0.5f), actor.Place);
        // 350 hundredths are 3.5. He walks there from 1.5 instead of jumping, hence the two
        // seconds and the tolerance.
        Hear(NetSturct.CMD.GCPlayerMove, new { playerUid = Neighbour, sceneId = 3, x = 350, z = -50, angle = 9000, state = 1 });
        Run(2);
        Assert.Equal(3.5f, actor.Place.X, 0.1f);
        Hear(NetSturct.CMD.GCPlayerLeaveLobby, new { playerUid = Neighbour });
        Assert.Null(Stage.PlayerManager.FindPlayerByUid(Neighbour));
        Assert.Empty(LobbyNetPlayerManager.Instance.AllLobbyPlayerDtDic);
    }

    [Fact]
    public void A_player_with_the_number_of_the_hero_leaves_him_alone()
    {
        // The hero's place is taken before the messages, so the last line can show that neither
        // the move to 3.5 nor the leave touched him.
        var (hero, place) = (Hero, Hero.Place);
        Hear(NetSturct.CMD.GCPlayerEnterLobby, new { playerUid = hero.PlayerData.uid });
        Hear(NetSturct.CMD.GCPlayerMove, new { playerUid = hero.PlayerData.uid, x = 350 });
        Run(1);
        Hear(NetSturct.CMD.GCPlayerLeaveLobby, new { playerUid = hero.PlayerData.uid });
        Assert.Equal((true, place), (hero.IsActivity, hero.Place));
    }

    /// <summary>Neither does he disturb a stage that is about to begin.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_leaves_before_his_figure_is_there_never_appears(bool whileLoading)
    {
        if (whileLoading)
            Stage.StartLoadRPG(Map);
        Hear(NetSturct.CMD.GCPlayerEnterLobby, new { playerUid = Neighbour });
        // Proves that the leave arrives while the figure is still loading; otherwise the test
        // would cover an ordinary departure.
        Assert.True(Stage.PlayerManager.PlayerIsLoading(Neighbour));
        Hear(NetSturct.CMD.GCPlayerLeaveLobby, new { playerUid = Neighbour });
        Run(1);
        // Hero is read after the run, so with whileLoading it is the hero of the new stage.
        Assert.Equal([Hero], Stage.PlayerManager.AllPlayerDic.Values);
    }

    /// <summary>Another player's figure is there before the map.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_stage_begins_with_its_hero_whoever_comes_first(bool hasHisNumber)
    {
        var (uid, begun) = (hasHisNumber ? Hero.PlayerData.uid : Neighbour, new List<bool>());
        GameDataManager.Instance.RankModule.OnOtherPlayerDt(uid, []);
        // Notes at each finish whether the main player exists. The expected single true means one
        // notice, and not before the hero is there, even if the newcomer bears his number.
        NotifyManager.Instance.RegistNotify<KovraManager>(EventEnum.E.KOVRA_INIT_FINISH, stage => begun.Add(stage.PlayerManager.MainPlayer is not null), Stage);
        Templates.AddFile($"Prefab/Map/{TableManager.Instance.Config.InMap[Map].ResourceID}", "<Panel/>");
        Stage.StartLoadRPG(Map);
        Hear(NetSturct.CMD.GCPlayerEnterLobby, new { playerUid = uid });
        Run(1);
        Assert.Equal([true], begun);
    }

    [Fact]
    public void Lines_are_kept_by_channel_whichever_way_they_come()
    {
        var said = new List<string>();
        void Listen(Vexa.Engine.LogKind kind, string text, string stack) => said.Add(text);
        Vexa.Engine.EngineLog.Written += Listen;
        ChatManager.Instance.SendMsg(2, "secret", 5);
        Vexa.Engine.EngineLog.Written -= Listen;
        Assert.DoesNotContain(said, static line => line.Contains("secret"));
        // The line just sent is fed back as the server would return it. It must be kept once, with
        // the player's own icon, while the number 12 of the other line becomes the text "12".
        var line = (JObject)sent[0]["data"]!;
        Hear(NetSturct.CMD.CGChat, line);
        Hear(NetSturct.CMD.GCChat, new { type = 2, icon = 12, msg = "hello" });
        Assert.Equal(["secret", "hello"], ChatManager.Instance.LinesOf(2).Select(static chat => chat.msg));
        Assert.Equal([GameDataManager.Instance.PlayerModule.Icon, "12"], ChatManager.Instance.LinesOf(2).Select(static chat => chat.icon));
        Assert.Empty(ChatManager.Instance.LinesOf(1));
    }

    /// <summary>
    /// Events and commands share their numbers, so the cast picks the event that listeners of this
    /// command have registered for.
    /// </summary>
    private static void Hear(NetSturct.CMD command, object data) =>
        NotifyManager.Instance.Notify((EventEnum.E)command, new NetSturct.CommonMsg { cmd = command, data = JObject.FromObject(data) });
}
