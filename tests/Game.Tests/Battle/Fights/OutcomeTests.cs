/*
 * Drives chapters, towers, daily challenges and the defence of a camp to their end, and checks
 * that a victory, a defeat and the pay for them survive pauses, falls and a closed game. Most
 * tests start with EnterChapter, Begin or FightToWave, bring the fight close to its end by felling
 * enemies, moving the Director's time or setting the boss progress, and then disturb it. Closing
 * the game is played by Entry.OnLeave and going on by Entry.OnEnter or Reenter; SaveVictory comes
 * before leaving where the victory is to be kept. The result is read from the reward window, the
 * statistics or the stored BattleSettleInfo.
 */
using System.Numerics;
using GameConfig;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.Battle;

/// <summary>Every kind of fight comes to an end, and that end stays.</summary>
public sealed class OutcomeTests : EntryFixture
{
    private static GameBattleManager Battle => GameBattleManager.Instance;

    /// <summary>
    /// Fails as soon as it starts; the last test adds it to break a fight while it begins.
    /// </summary>
    private sealed class TornMap : ServiceBase
    {
        public override void OnStart() => throw new InvalidOperationException("The map is torn.");
    }

    public override void Dispose()
    {
        // The switch is static and would otherwise stay on for the next test.
        GameBattleManager.AutoBattle = false;
        base.Dispose();
    }

    [Fact]
    public void An_older_chapter_can_be_won()
    {
        GameBattleManager.AutoBattle = true;
        Player.StartTaskMainBattle();
        Enter();
        // BringDown runs again at each check, so enemies fall as they appear. The message is built
        // after the wait has ended and so tells the time at which the fight got stuck.
        Assert.True(Host.StepUntil(BringDown, 400), $"It stands at {Services.MapService.RealTime} s.");
        Assert.True(AttributeBridgeManager.Instance.TrySettle());
    }

    /// <summary>It is fought on the same fields, but its road ends there.</summary>
    [Theory]
    [InlineData("waypost")]
    [InlineData("gate")]
    public void An_older_chapter_is_won_where_another_would_lead_on(string way)
    {
        Player.StartTaskMainBattle();
        Enter();
        Host.StepSeconds(1);
        var place = Services.HeroService.HeroPosition + new Vector2(3, 0);
        // The way on opens three units from the hero, and he is set onto it a little later, so he
        // enters it instead of standing there from the start.
        Services.MapService.OpenMapTriggerByName(way, resetPosition: true, place);
        Host.StepSeconds(1.2);
        Services.HeroService.TeleportHero(new Vector3(place, 0));
        var talk = UIManager.Instance.GetWindow<LandscapeMainBattleView>()!.Node.FindDeep("m_btn_Chat")!;
        // The waypost wants a press on the talk button, which shows once he is near. The gate
        // needs none.
        if (way == "waypost" && Host.StepUntil(() => talk.Active, 2))
            talk.Get<Button>()!.Click();
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeRewardNormalView>() is not null, 5));
    }

    [Fact]
    public void A_camp_that_was_held_stays_held()
    {
        Player.StartDefenceBattle();
        Enter();
        Host.StepSeconds(2);
        var level = Services.MapService.Director;
        // One second past the end, then the remaining attackers are felled until the victory
        // stands.
        level.Time = level.Duration + 1;
        Assert.True(Host.StepUntil(() => BringDown() || GameState.IsWon, 5));
        // The camp loses all its health after the victory, and a pause comes on top. The reward
        // must still appear, and a second later no window of defeat.
        Services.HeroService.DefenceAttributes!.SetValue(AttrType.HP, 0f);
        GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.Pause);
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeRewardNormalView>() is not null, 5));
        Host.StepSeconds(1);
        Assert.Null(UIManager.Instance.GetWindow<LandscapeFailedNormalView>());
    }

    [Fact]
    public void Nothing_takes_the_last_wave_back()
    {
        GameBattleManager.AutoBattle = true;
        Player.StartDaliyChallengeBattle(0);
        Enter();
        // BringDown looks for the ordinary reward window, but a daily challenge ends with another
        // one, so IsWon has to end the wait.
        Assert.True(Host.StepUntil(static () => BringDown() || GameState.IsWon, 400));
        // He falls and a pause is pushed after the last wave; the window must still call it
        // passed.
        Services.HeroService.CostHpPercent(2);
        GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.Pause);
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeRewardDaliyChallengeView>() is { IsPass: true }, 6));
    }

    /// <summary>A bomb fells the others while he is only announced.</summary>
    [Fact]
    public void The_last_wave_is_not_over_before_its_boss_has_come()
    {
        // The wave in the table is the last one. FightToWave returns as it begins, with those who
        // were already there felled, so for half a second nobody may be left although the boss is
        // still to come.
        FightToWave(TableManager.Instance.Config.TbDailyChallenge[1].Wave);
        Host.StepSeconds(0.5);
        Assert.False(GameState.IsWon);
        Assert.True(Host.StepUntil(static () => Services.MonsterService.BossCount > 0, 2));
    }

    [Fact]
    public void Who_falls_together_with_the_last_wave_has_won_and_gathers_what_it_has_lost()
    {
        FightToWave(TableManager.Instance.Config.TbDailyChallenge[1].Wave);
        Host.StepSeconds(1);
        // Read before the wave falls, so that what it drops shows as a difference.
        var points = Player.GetPropCount((int)PropDefine.SeasonCoin);
        // He goes down first and the wave right after him, with no frame between. It has to count
        // as won, and getting up for it must not be counted as a revive.
        Services.HeroService.CostHpPercent(2);
        BringDown();
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeRewardDaliyChallengeView>() is { IsPass: true }, 6));
        Assert.True(Player.GetPropCount((int)PropDefine.SeasonCoin) > points);
        Assert.Equal(0, Services.StatisticsService.ReviveCount);
    }

    [Fact]
    public void Who_closes_the_game_as_the_last_wave_falls_has_what_it_has_lost()
    {
        FightToWave(TableManager.Instance.Config.TbDailyChallenge[1].Wave);
        Host.StepSeconds(1);
        var points = Player.GetPropCount((int)PropDefine.SeasonCoin);
        Assert.True(Host.StepUntil(static () => BringDown() || GameState.IsWon, 10));
        // No reward window has been waited for: the season coins must be credited by saving the
        // victory alone.
        Services.SaveVictory();
        Assert.True(Player.GetPropCount((int)PropDefine.SeasonCoin) > points);
    }

    [Fact]
    public void Who_leaves_a_daily_challenge_is_asked_first_and_paid_for_his_waves()
    {
        // He stops in the third wave, so two waves are complete and will be paid.
        FightToWave(3);
        GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.Pause);
        Press<LandscapePauseView>("m_btn_home");
        Press<MessageBoxView>("m_btn_exit");
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeRewardDaliyChallengeView>() is { IsPass: false }, 5));
        // Read after the window has come and before TrySettle, which does the paying.
        var points = Player.GetPropCount(1001008);
        Assert.True(AttributeBridgeManager.Instance.TrySettle());
        // Two waves times the fixed reward of one. Single throws unless exactly one part of the
        // reward has this id.
        Assert.Equal(points + 2 * TableManager.Instance.Config.TbDailyChallenge[1].FixedReward.Single(static part => part.PropID == 1001008).Count, Player.GetPropCount(1001008));
    }

    /// <summary>He lies there in the third wave when the game is closed, and stays there when it goes on.</summary>
    [Fact]
    public void Who_closes_the_game_over_his_fallen_hero_is_paid_for_all_waves_before()
    {
        FightToWave(3);
        Services.HeroService.CostHpPercent(2);
        Host.StepSeconds(1);
        // Done by hand and not with Reenter, because the next thing expected is the window over
        // the fallen hero, and Press waits for that.
        Entry.OnLeave();
        UIManager.Instance.CloseAllWindows();
        Entry.OnEnter();
        Press<LandscapeHeroDieView>("m_btn_exit");
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeRewardDaliyChallengeView>() is not null, 5));
        // The third wave was not finished, so two count.
        Assert.Equal(2, SettingComponent.Instance.GetObject<SettleInfo>("BattleSettleInfo")!.Wave);
    }

    [Fact]
    public void Who_closes_the_game_over_his_fallen_hero_and_does_not_go_on_is_paid_as_for_any_lost_chapter()
    {
        EnterChapter(2);
        Host.StepSeconds(2);
        Services.HeroService.CostHpPercent(2);
        Host.StepSeconds(1);
        Entry.OnLeave();
        // Settles the fight that was left without entering it again.
        Assert.True(AttributeBridgeManager.Instance.GiveUpWaiting());
        var result = SettingComponent.Instance.GetObject<SettleInfo>("BattleSettleInfo")!;
        Assert.False(result.Pass);
        // A lost chapter still has a list of rewards, the time he survived and his one death in
        // its result.
        Assert.NotEmpty(result.PassList);
        Assert.True(result.SurvivalTime > 0);
        Assert.Equal(1, result.TaData.DeadNum);
    }

    [Fact]
    public void Who_has_paid_for_getting_up_stands_there_when_he_closes_the_game_at_once()
    {
        EnterChapter(1);
        Host.StepSeconds(1);
        Services.HeroService.CostHpPercent(2);
        Host.StepSeconds(2);
        Services.HeroService.Revive(isAuto: false);
        // Left in the same frame in which he was revived, so the save must already hold him as
        // living; otherwise he would lie there again.
        Reenter();
        Host.StepSeconds(1);
        Assert.True(Services.HeroService.IsLive);
    }

    /// <summary>What the last ones have left behind can still hurt him.</summary>
    [Fact]
    public void Who_falls_between_two_waves_is_paid_for_the_first()
    {
        FightToWave(3);
        // The third wave is cleared here before he falls, so either the reward window or the end
        // of IsStart stops the wait.
        Assert.True(Host.StepUntil(static () => BringDown() || !GameState.IsStart, 5));
        Services.HeroService.CostHpPercent(2);
        Press<LandscapeHeroDieView>("m_btn_exit");
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeRewardDaliyChallengeView>() is not null, 5));
        // Three and not two, unlike for the hero who fell in the middle of the third wave.
        Assert.Equal(3, SettingComponent.Instance.GetObject<SettleInfo>("BattleSettleInfo")!.Wave);
    }

    [Fact]
    public void A_level_waits_neither_for_a_boss_nor_at_a_place_that_nobody_knows()
    {
        EnterChapter(1);
        Host.StepSeconds(1);
        var procedures = new List<GameProcedureDefine>();
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnChangeProcedure, procedures.Add);
        // The boss and his fence have names that no table and no map is expected to know, and the
        // goal waits for a trigger that does not exist.
        var asset = new GenBossAsset { data = new GenBossData { isFence = true, fenceName = "Nobody", fenceCount = 4, boss = new BossData { names = ["Nobody"] } } };
        var goal = new WaitPlayerToTriggerAsset { End = 0.1, data = new WaitPlayerToTriggerData { triggerName = "Nowhere", needInWaitProcedure = true } };
        // Both stand in one track of a level two seconds long. Neither may hold up the timeline.
        Services.MapService.Director.Timeline = new Timeline("Level", 2, [new TimelineTrack("", [asset, goal])]);
        Host.StepSeconds(1.5);
        // The boss procedure begins and gives way to the normal one, each once and in this order.
        Assert.Equal([GameProcedureDefine.Boss, GameProcedureDefine.Normal], procedures);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Time_runs_out_in_a_fight_but_not_once_its_boss_has_fallen(int fallen, bool isLost)
    {
        EnterChapter(1);
        // Time to gather what the boss has lost.
        Services.MapService.Director.Timeline = new Timeline("Level", 7, []);
        // As if 300 seconds had passed. In this raw string single braces belong to the JSON and
        // double ones hold the value: with fallen = 0 it loads "bossProgress": 0 and the fight is
        // lost, with 1 it is not.
        Services.StatisticsService.OnLoad($$"""{ "survivalTime": 300, "bossProgress": {{fallen}} }""");
        Host.StepSeconds(3);
        Assert.Equal(isLost, UIManager.Instance.GetWindow<LandscapeFailedNormalView>() is not null);
    }

    [Fact]
    public void Who_falls_with_the_last_boss_has_won_without_reviving()
    {
        EnterChapter(1);
        Services.MapService.Director.Timeline = new Timeline("Level", 9, []);
        // The boss counts as fallen from here on, though none was on the field.
        Services.StatisticsService.OnLoad("""{ "bossProgress": 1 }""");
        Host.StepSeconds(2);
        Services.HeroService.CostHpPercent(2);
        Host.Step(2);
        // Nobody presses a button, so he has to get up by himself, and that must not be counted as
        // a revive.
        Assert.True(Host.StepUntil(static () => Services.HeroService.IsLive, 5));
        Assert.Equal(0, Services.StatisticsService.ReviveCount);
    }

    /// <summary>Also for whom the boss's last shot brings down.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Gear_that_still_lies_there_comes_along_when_the_boss_has_fallen(bool falls)
    {
        EnterChapter(1);
        Host.StepSeconds(1);
        var place = Services.HeroService.HeroPosition + new Vector2(3, 0);
        Battle.DropItem(place, 4000021, place);
        var items = Battle.EcsCache.ItemCache;
        var gear = 0;
        foreach (var item in items.All)
        {
            // Only items with equipment inside matter. The ID of what is found is kept to look for
            // it among the rewards later.
            if (items.Get(item).equpmentGet is not { } inside)
                continue;
            gear = inside.ID;
            Assert.NotNull(Battle.NodeOf(item)!.GetBelow<SpriteView>()!.Sprite);
        }
        // The boss lives for two seconds while the gear lies there, and in that time it must not
        // be collected.
        var boss = Battle.CreateMonster(place, 1301, null);
        Host.StepSeconds(2);
        Assert.DoesNotContain(gear, Services.StatisticsService.RewardItems);
        // A new level would stop the fight.
        Services.HeroService.HeroAttributes.SetValue(AttrType.EXT_PRE_EXP, -1f);
        Battle.AttributesOf(boss)!.SetValue(AttrType.HP, 0f);
        if (falls)
        {
            // He falls a second and a half after the boss, with one automatic revive, while the
            // gear may still be on its way.
            Host.StepSeconds(1.5);
            Services.HeroService.AutoReviveTimes = 1;
            Services.HeroService.CostHpPercent(2);
        }
        Assert.True(Host.StepUntil(() => Services.StatisticsService.RewardItems.ContainsKey(gear), 4));
    }

    /// <summary>Whoever goes on from stop to stop leaves out chapters.</summary>
    [Fact]
    public void The_boss_of_a_stage_leaves_fine_gear_the_first_time_however_one_came_there()
    {
        const int FineGear = 4000023;
        EnterChapter(10);
        Assert.Equal(1, Fall());
        GameEventMgr.Instance.Send(BattleEvent.OnPassLevel);
        // The chapter is written down as won before the second fall, so that the record of the
        // first could make a difference to what is dropped.
        Player.AreaChapterModule.Record(Services.Settle(isPass: true, isQuit: false));
        Assert.Equal(1, Fall());

        static int Fall()
        {
            Services.MapService.MonsterDrop(0, 0, MonsterType.BOSS1, 1301);
            var (items, count) = (Battle.EcsCache.ItemCache, 0);
            // Counts all fine gear in the cache, including what an earlier call may have left
            // there.
            foreach (var item in items.All)
                count += items.Get(item).id == FineGear ? 1 : 0;
            return count;
        }
    }

    /// <summary>Also who has fallen together with the boss, and does not wait until he gets up.</summary>
    [Theory]
    [InlineData(WarType.AreaChapter)]
    [InlineData(WarType.AreaChapter, true)]
    [InlineData(WarType.Level)]
    [InlineData(WarType.Level, true)]
    [InlineData(WarType.EndLess)]
    [InlineData(WarType.EndLess, true)]
    [InlineData(WarType.Challenge)]
    public void Whoever_leaves_after_the_last_enemy_has_won_and_takes_along_what_lies_there(WarType war, bool falls = false)
    {
        const int SeasonCoin = 1005012;
        Begin(war);
        // The level only runs out.
        Services.MapService.Director.Timeline = new Timeline("Level", 7, []);
        // The last enemy counts as beaten, while the level has still seven seconds to run.
        Services.StatisticsService.BossProgress = 1;
        BringDown();
        Host.StepSeconds(1);
        // Six units away, so that the coin is not simply picked up where he stands.
        Battle.CreateItem(Services.HeroService.HeroPosition + new Vector2(6, 0), SeasonCoin);
        if (falls)
            Services.HeroService.CostHpPercent(2);
        GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.Pause);
        Host.StepSeconds(1);
        // He goes home through the pause window without waiting for the end. That must settle as a
        // victory and bring the coin along.
        UIManager.Instance.GetWindow<LandscapePauseView>()!.Node.FindDeep("m_btn_home")!.Get<Button>()!.Click();
        Assert.True(AttributeBridgeManager.Instance.TrySettle());
        Assert.Contains((int)PropDefine.SeasonCoin, Services.StatisticsService.RewardItems);
        // Where the fight has tasks, at least one must be finished. Where it has none, both sides
        // are false.
        Assert.Equal(Services.TaskService.TaskList.Count > 0, Services.TaskService.TaskList.Any(static task => task.IsFinish));
    }

    [Fact]
    public void Who_has_climbed_to_a_chest_takes_it_there_and_climbs_on()
    {
        var floor = TableManager.Instance.Config.TbEndlessChallenge.DataList[0];
        var towers = Player.EndlessChallengeModule;
        // Climbs to one layer below the chest, so that the fight that follows completes the count.
        // The loop adds nothing if he is already there.
        while (towers.EndlessPassLayer(floor.EndlessType) < EndlessChallengeModule.LayersAChest - 1)
            towers.AddLayer(floor.EndlessType);
        Player.StartEndlessBattle(floor, BattleType.Def);
        Enter();
        GameEventMgr.Instance.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Reward);
        Host.StepSeconds(2);
        var result = UIManager.Instance.GetWindow<LandscapeRewardNormalView>()!;
        var (chest, next) = (result.Node.FindDeep("m_btn_chest")!, result.Node.FindDeep("m_btn_continue")!);
        // The chest has to be opened first; the button for the next layer stays hidden until then.
        Assert.Equal((true, false), (chest.Active, next.Active));
        chest.Get<Button>()!.Click();
        Host.StepSeconds(2);
        // After the click the two have changed places and no chest is waiting any more.
        Assert.Equal((false, true, 0), (chest.Active, next.Active, towers.GetWaitingChest(floor.EndlessType)));
        Assert.NotNull(UIManager.Instance.GetWindow<LandscapePropRewardView>());
    }

    /// <summary>Levels with a clock of their own, and the one that most share.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(10)]
    [InlineData(105)]
    [InlineData(110)]
    [InlineData(0)]
    public void Who_closes_the_game_after_the_last_boss_need_not_fight_him_again(int chapter)
    {
        // A chapter of 0 stands for the endless challenge, which is started by another call.
        if (chapter > 0)
            Player.StartAreaChapterBattle(chapter, BattleType.Task, BattleDiff.Dif1);
        else
            Player.StartEndlessBattle(TableManager.Instance.Config.TbEndlessChallenge.DataList[0], BattleType.Def);
        Enter();
        TakeSkills();
        var (level, bosses) = (Services.MapService.Director, Services.MapService.BossProgress);
        // The map service keeps the places of the bosses as parts of the duration, while the
        // statistics keep a plain count under the same name. With a duration of 100 and a last
        // boss at 0.9 the jump would go to 90.1, just past him.
        level.Jump(level.Duration * bosses[^1] + 0.1);
        // All bosses count as beaten, so the time runs on to the end without a fight.
        Services.StatisticsService.BossProgress = bosses.Count;
        // Left with less than half a second to go. After Reenter the reward must come within 8
        // seconds, which leaves no room for a new boss fight.
        Assert.True(Host.StepUntil(() => level.Time > level.Duration - 0.5, 10));
        Reenter();
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeRewardNormalView>() is not null, 8));
    }

    /// <summary>Also who falls together with it, or after it.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 0)]
    [InlineData(0, 2)]
    public void Who_closes_the_game_after_the_last_wave_need_not_fight_it_again(float before, float after)
    {
        FightToWave(TableManager.Instance.Config.TbDailyChallenge[1].Wave);
        // A cost of 0 changes nothing, so the first case is the plain one, the second fells him
        // before the wave and the third after it.
        Services.HeroService.CostHpPercent(before);
        Assert.True(Host.StepUntil(static () => BringDown() || GameState.IsWon, 10));
        Services.HeroService.CostHpPercent(after);
        Host.Step();
        Reenter();
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeRewardDaliyChallengeView>() is { IsPass: true }, 8));
    }

    /// <summary>A challenge that goes on announces its last wave before it tells that nobody is left.</summary>
    [Fact]
    public void Who_goes_on_with_a_challenge_that_he_has_won_and_closes_the_game_again_has_won_it_still()
    {
        FightToWave(TableManager.Instance.Config.TbDailyChallenge[1].Wave);
        Assert.True(Host.StepUntil(static () => BringDown() || GameState.IsWon, 10));
        Services.SaveVictory();
        Reenter();
        // Saved a second time soon after coming back, when the challenge may not yet have told
        // again that it is won. The first victory must not be overwritten by a fight that is still
        // open.
        Services.SaveVictory();
        Entry.OnLeave();
        Assert.True(AttributeBridgeManager.Instance.GiveUpWaiting());
    }

    /// <summary>Its last wave is announced once more, and he need not wait for that.</summary>
    [Fact]
    public void Who_goes_on_with_a_challenge_that_he_has_won_and_leaves_at_once_has_won_it()
    {
        FightToWave(TableManager.Instance.Config.TbDailyChallenge[1].Wave);
        Assert.True(Host.StepUntil(static () => BringDown() || GameState.IsWon, 10));
        Services.SaveVictory();
        // Not done with Reenter, so that the test itself can wait for the main window and then
        // leave through the pause before the last wave is over.
        Entry.OnLeave();
        UIManager.Instance.CloseAllWindows();
        Entry.OnEnter();
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeMainBattleView>() is not null, 20));
        Host.StepSeconds(1);
        GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.Pause);
        Press<LandscapePauseView>("m_btn_home");
        Press<MessageBoxView>("m_btn_exit");
        // Leaving goes through the same question as a challenge given up, but the window must say
        // passed.
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeRewardDaliyChallengeView>() is { IsPass: true }, 5));
    }

    [Fact]
    public void Who_closes_the_game_after_the_last_attack_need_not_hold_the_camp_again()
    {
        Player.StartDefenceBattle();
        Enter();
        Host.StepSeconds(1);
        var level = Services.MapService.Director;
        // One second before the end; the last attackers are felled on the way until the victory is
        // earned.
        level.Jump(level.Duration - 1);
        Assert.True(Host.StepUntil(() => BringDown() || Victory.IsEarned, 2));
        Services.SaveVictory();
        Reenter();
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeRewardNormalView>() is not null, 8));
    }

    /// <summary>When he comes back, he is asked whether the fight goes on.</summary>
    [Theory]
    [InlineData(WarType.AreaChapter)]
    [InlineData(WarType.EndLess)]
    [InlineData(WarType.Challenge)]
    public void Who_closes_the_game_after_the_last_enemy_and_does_not_go_on_has_won_all_the_same(WarType war)
    {
        Begin(war);
        // A level without tracks brings no new enemies, and with the boss progress at 1 the
        // victory needs just the fall of those already there.
        Services.MapService.Director.Timeline = new Timeline("Level", 7, []);
        Services.StatisticsService.BossProgress = 1;
        Assert.True(Host.StepUntil(static () => BringDown() || Victory.IsEarned, 2));
        Services.SaveVictory();
        Entry.OnLeave();
        UIManager.Instance.CloseAllWindows();
        Open<LandscapeResumeBattleView>();
        // He declines to go on, and the saved victory is settled in place of a defeat.
        Press<LandscapeResumeBattleView>("m_btn_Cancel");
        var result = SettingComponent.Instance.GetObject<SettleInfo>("BattleSettleInfo")!;
        // Tasks are expected to be done only for the area chapter; in the other two kinds none is.
        Assert.Equal((true, war == WarType.AreaChapter), (result.Pass, result.TaskInfo.Any(static done => done)));
        Assert.True(AttributeBridgeManager.Instance.TrySettle());
        // Once settled, nothing may be left to resume.
        Assert.False(AttributeBridgeManager.TryResumeBattle());
    }

    /// <summary>Each wave ends with a level, and each level with a choice.</summary>
    [Fact]
    public void Who_closes_the_game_over_his_choice_between_two_waves_need_not_fight_the_first_again()
    {
        FightToWave(3);
        // Switched off so that the choice after the wave stays open and the game can be closed
        // over it; it is switched on again before he comes back.
        GameBattleManager.AutoBattle = false;
        Assert.True(Host.StepUntil(static () => BringDown() || UIManager.Instance.GetWindow<LandscapeSelectSkillView>() is { Visible: true }, 10));
        GameBattleManager.AutoBattle = true;
        Reenter();
        // FightToWave stops in the third wave, which then falls. Starting from level 1, three
        // waves with a level each make 4, and the next wave is the fourth. A repeated wave would
        // show here as 3.
        Assert.Equal((4, 4), (Services.MapService.CurrentWave, Services.HeroService.Level));
    }

    /// <summary>Who takes off the vest that has raised him owes a revive.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    public void Who_falls_together_with_the_last_boss_has_won(int revives)
    {
        EnterChapter(1);
        // Neither 0 nor -1 leaves him a revive, so his fall would end the fight if the boss were
        // not beaten.
        Services.HeroService.AutoReviveTimes = revives;
        var (level, bosses) = (Services.MapService.Director, Services.MapService.BossProgress);
        level.Jump(level.Duration * bosses[^1] + 0.1);
        Services.HeroService.CostHpPercent(2);
        Host.StepSeconds(0.3);
        // The boss is counted as fallen 0.3 seconds after the hero, so the victory has to overtake
        // a defeat that may already be on its way.
        Services.StatisticsService.BossProgress = bosses.Count;
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeRewardNormalView>() is not null, 15));
    }

    [Fact]
    public void A_fight_that_cannot_begin_leads_back_to_town()
    {
        var left = new List<GameEnterDefine>();
        // The broken service is added when the fight goes over to its main procedure, and its
        // start throws there.
        GameEventMgr.Instance.AddEventListener(BattleEvent.BackMainProcedure, static () => Services.AddService<TornMap>());
        Player.StartAreaChapterBattle(1, BattleType.Task, BattleDiff.Dif1);
        GameEventMgr.Instance.AddEventListener(GameEnterEvent.OnChangeEnter, left.Add);
        Entry.OnEnter();
        Assert.True(Host.StepUntil(() => left.Count > 0, 20));
        Host.StepSeconds(2);
        // Exactly one change, to the lobby: a second one, or a change to the battle, would fail
        // here.
        Assert.Equal([GameEnterDefine.Lobby], left);
        var word = UILoadMgr.GetActiveUI(UIDefine.UILoadTip)!;
        // Hidden buttons are left out, so Single also checks that the notice offers exactly one.
        // Pressing it closes the notice.
        word.Node.GetAll<Button>(includeHidden: false).Single().Click();
        Assert.Null(UILoadMgr.GetActiveUI(UIDefine.UILoadTip));
    }

    private void Press<TWindow>(string button) where TWindow : UIWindow
    {
        // Waits for the window to exist and presses at once, whether or not it is still sliding
        // in. A missing button or window ends in an exception or a failed assertion.
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<TWindow>() is not null, 5));
        UIManager.Instance.GetWindow<TWindow>()!.Node.FindDeep(button)!.Get<Button>()!.Click();
    }

    private void Begin(WarType war)
    {
        // What has no arm of its own, such as WarType.Challenge, becomes the defence of the camp.
        Action start = war switch
        {
            WarType.AreaChapter => static () => Player.StartAreaChapterBattle(1, BattleType.Task, BattleDiff.Dif1),
            WarType.Level => Player.StartTaskMainBattle,
            WarType.EndLess => static () => Player.StartEndlessBattle(TableManager.Instance.Config.TbEndlessChallenge.DataList[0], BattleType.Def),
            _ => Player.StartDefenceBattle,
        };
        start();
        Enter();
        Host.StepSeconds(1);
    }

    private void FightToWave(int wave)
    {
        // Stays on after the method returns; Dispose switches it off.
        GameBattleManager.AutoBattle = true;
        Player.StartDaliyChallengeBattle(0);
        Enter();
        // The check fells whoever is on the field before it compares the wave, so the fight runs
        // from wave to wave and stops at the first check that finds the wanted one.
        Assert.True(Host.StepUntil(() => BringDown() || Services.MapService.CurrentWave == wave, 400));
    }

    /// <summary>All enemies fall; true once the victory shows.</summary>
    private static bool BringDown()
    {
        // Units without attributes are passed over.
        foreach (var unit in Battle.EcsCache.MonsterCache.All)
            Battle.AttributesOf(unit)?.SetValue(AttrType.HP, 0f);
        // Looks for the ordinary reward window alone. In daily challenges, which show another one,
        // it stays false, and callers there add a condition of their own.
        return UIManager.Instance.GetWindow<LandscapeRewardNormalView>() is not null;
    }
}
