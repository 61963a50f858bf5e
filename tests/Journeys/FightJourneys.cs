/*
 * Plays whole fights against a real server process: the opening fight, defeat, pausing, leaving,
 * resuming, winning and moving on to the next stage. Start opens a game on the same player folder
 * each time, so a second Start within a test continues from what the first one saved. Tests act
 * through the windows by tapping and reading, and reach into the running fight through Services
 * where playing it out would take too long. WaitForTheFight has to come before such a step, since
 * the fight must be running by then.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Tests;

namespace Vexa.Journeys;

/// <summary>From the town into a fight and back, as often as one likes.</summary>
public sealed class FightJourneys : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-journey").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_new_guest_sees_the_opening_fights_falls_and_goes_out_again_from_the_town()
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        using (var player = Start(server))
        {
            player.Read("This meadow used to be a quiet place.");
            player.Tap("Skip");
            WaitForTheFight(player);
            // The fall is forced, not waited for; the two taps after it lead out of the lost
            // fight.
            Services.HeroService.CostHpPercent(2);
            player.Tap("m_btn_exit");
            player.Tap("m_btn_continue");
            for (var fight = 0; fight < 2; fight++)
            {
                player.EnterTown();
                // The first time, a lesson leads the way.
                if (fight == 0)
                {
                    player.Follow("m_btn_Start");
                    player.Follow("m_btn_Area1Btn");
                    player.Follow("m_btn_m_enter_ok");
                }
                else
                {
                    player.GoOut();
                    // Who turns to another window while it loads finds the fight paused.
                    player.Host.Scene.Input.Feed(new InputEvent(InputKind.FocusLost));
                }
                // Only the first round pauses by hand. In the second, losing the focus during
                // loading must have opened the pause window already, so its home button is looked
                // for without a tap on pause.
                if (fight == 0)
                {
                    WaitForTheFight(player);
                    player.Tap("m_btn_pause");
                }
                player.See("m_btn_home");
                // Both rounds are chapter 1, as the guest has left the first fight without
                // winning; the opening fight has index 0.
                Assert.Equal(1, Services.OutSideAttributeInfo.EchoInfo.Index);
                player.Tap("m_btn_home");
                player.Tap("m_btn_exit");
            }
            player.EnterTown();
            player.Quit();
        }
        // The earlier player is disposed before this one starts on his folder, and the server
        // outlives both.
        using var again = Start(server);
        again.See("m_btn_Start");
    }

    [Fact]
    public void Who_leaves_his_first_fight_goes_on_with_it_and_is_spared_the_film()
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        int survived;
        using (var player = Start(server))
        {
            player.Tap("Skip");
            WaitForTheFight(player);
            player.Host.StepSeconds(5);
            GameEventMgr.Instance.Send(BattleEvent.OnTimeLineEvent, TimeLineEvent.DtSave, "");
            // Read right after the save event with no step between, so it is the time at which the
            // fight was saved.
            survived = Services.StatisticsService.SurvivalTime;
            player.Quit();
        }
        using (var again = Start(server))
        {
            WaitForTheFight(again);
            Assert.Equal(0, Services.OutSideAttributeInfo.EchoInfo.Index);
            // The saved time is the value checked, and the resumed fight's time is the upper
            // bound. Had 5 been saved, a fight that began again at 2 would fail, and so would a
            // saved time of 0.
            Assert.InRange(survived, 1, Services.StatisticsService.SurvivalTime);
            // Jumps to the reward, which counts as the win; the next start must then lead to the
            // town and not into this fight.
            GameEventMgr.Instance.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Reward);
            again.See("m_btn_back");
            again.Quit();
        }
        // Nor does he fight it again when he leaves as soon as he has won.
        using var home = Start(server);
        home.See("m_btn_Start");
    }

    /// <summary>He has won, whether he goes on with the fight or not.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_closes_the_game_as_the_boss_falls_need_not_beat_him_again(bool goesOn)
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        using (var player = Start(server))
        {
            player.EnterTown();
            GameDataManager.Instance.StartAreaChapterBattle(1, BattleType.Def, BattleDiff.Dif1);
            WaitForTheFight(player);
            var (level, bosses) = (Services.MapService.Director, Services.MapService.BossProgress);
            // BossProgress holds shares of the level's duration. With a duration of 600 and a last
            // share of 0.5 this jumps to 299.9, just before the last boss is due.
            level.Jump(level.Duration * bosses[^1] - 0.1);
            Assert.True(player.Host.StepUntil(static () => Services.MonsterService.BossCount > 0, 10));
            // Takes the health of all cached monsters, not just the boss; a unit without
            // attributes is skipped.
            foreach (var unit in GameBattleManager.Instance.EcsCache.MonsterCache.All)
                GameBattleManager.Instance.AttributesOf(unit)?.SetValue(AttrType.HP, 0f);
            Assert.True(player.Host.StepUntil(static () => Services.MonsterService.BossCount == 0, 2));
            // Quits as soon as the boss is gone, before the reward window has been seen, so the
            // win must have been saved by itself.
            player.Quit();
        }
        using var again = Start(server);
        again.EnterTown();
        if (goesOn)
        {
            GameDataManager.Instance.ResumeBattle();
            again.See("m_btn_back");
            return;
        }
        UIManager.Instance.ShowWindow<LandscapeResumeBattleView>();
        again.Read("You had already won your last fight");
        again.Tap("m_btn_Cancel");
        again.Read("Chapter 2");
    }

    [Fact]
    public void A_fight_waits_for_a_player_who_reads_that_his_disk_is_full()
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        using var player = Start(server);
        player.Tap("Skip");
        WaitForTheFight(player);
        LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Save_Failed, MessageShowType.OneButton, OnOk: static () => { });
        player.Host.Step(2);
        // Taken after two steps, so that the message has already stopped the clock.
        var time = GameState.Now;
        player.Host.StepSeconds(5);
        Assert.Equal(time, GameState.Now);
        player.Tap("Update");
        // Closing the message does not resume the fight; the pause window behind it has to be left
        // as well.
        player.Tap("m_btn_continue");
        Assert.True(player.Host.StepUntil(() => GameState.Now > time, 5));
    }

    [Fact]
    public void The_ways_out_of_a_stage_lead_to_the_next_one_and_home()
    {
        using var server = new ServerProcess(Path.Combine(folder, "server"));
        using var player = Start(server);
        player.EnterTown();
        GameDataManager.Instance.StartAreaChapterBattle(10, BattleType.Def, BattleDiff.Dif1);
        WaitForTheFight(player);
        Leave("gate");
        // Between two stages there may be no fight, hence the null check; the wait ends once stage
        // 10 has given way to 11.
        Assert.True(player.Host.StepUntil(static () => Services?.OutSideAttributeInfo.EchoInfo.Index == 11, 10));
        WaitForTheFight(player);
        Leave("home");
        player.See("m_btn_Start");

        void Leave(string way)
        {
            // Fixed once, so that the trigger opens and the hero lands at the same spot even if he
            // moves in the meantime.
            var place = Services.HeroService.HeroPosition + new Vector2(3, 0);
            Services.MapService.OpenMapTriggerByName(way, resetPosition: true, place);
            player.Host.StepSeconds(1.2);
            Services.HeroService.TeleportHero(new Vector3(place, 0));
        }
    }

    private Traveller Start(ServerProcess server)
    {
        var player = new Traveller(Path.Combine(folder, "player"), server.Address, ServerProcess.Key);
        player.Tap("Guest");
        return player;
    }

    /// <summary>
    /// Looked up at each use, so after a restart it means the fight that runs now.
    /// </summary>
    private static ServiceCenter Services => GameBattleManager.Instance.SceService;

    private static void WaitForTheFight(Traveller player)
    {
        player.See("LandscapeMainBattleView");
        // The window shows before the fight is under way, so this also waits for the start and a
        // first monster.
        Assert.True(player.Host.StepUntil(static () => GameState.IsStart && Services.MonsterService.MonsterAmount > 0, 30));
    }
}
