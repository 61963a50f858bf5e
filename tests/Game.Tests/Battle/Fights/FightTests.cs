/*
 * Plays the first map of the first chapter through FieldFixture and looks at moments in which two
 * things meet: picks and level ups, coins and leaving, death and victory, a signpost and the end.
 * The constructor begins the fight and lets it run for two seconds, so each test starts with a
 * running battle. The tests then act through the services, battle events or buttons and step the
 * host until a window, a counter or the GameState shows the result. Ends of a level are brought
 * about by setting the Director's time past its duration.
 */
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Flow;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.Battle;

/// <summary>A real fight on the first meadow.</summary>
public sealed class FightTests : FieldFixture
{
    public FightTests()
    {
        Begin(WarType.AreaChapter, 1, 101);
        Host.StepSeconds(2);
    }

    [Fact]
    public void Two_levels_bring_two_picks_and_then_the_fight_goes_on()
    {
        var learned = Services.SkillGroupService.LearnTimes;
        Services.HeroService.LevelUp();
        Services.HeroService.LevelUp();
        Host.Step();
        // The last one of a wave may fall in the same moment.
        GameEventMgr.Instance.Send(BattleEvent.BackMainProcedure);
        // Both levels were gained before the first window opened, so the picks have to come one
        // after the other. LearnTimes grows by one with each.
        for (var pick = 1; pick <= 2; pick++)
        {
            Host.StepUntil(static () => !GameState.IsRunning && UIManager.Instance.GetWindow<LandscapeSelectSkillView>() is { Visible: true }, 2);
            // The tap comes after a second, as the window does not take a choice at once; the test
            // with the quick clicks relies on that.
            Host.StepSeconds(1);
            Tap(0, 0);
            Host.StepSeconds(0.6);
            Assert.Equal(learned + pick, Services.SkillGroupService.LearnTimes);
        }
        Host.StepSeconds(0.5);
        Assert.True(GameState.IsRunning);
    }

    /// <summary>Another one appears where he has just taken the first.</summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.4)]
    public void Whoever_clicks_on_takes_no_skill_that_he_has_not_seen(double pause)
    {
        var learned = Services.SkillGroupService.LearnTimes;
        for (var level = 0; level < 3; level++)
            Services.HeroService.LevelUp();
        Host.StepSeconds(1);
        // Both cases click for about three seconds: 30 times at a pause of 0.1, and 8 times at
        // 0.4, since 3 / 0.4 is 7.5.
        for (var clicks = 0; clicks < 3 / pause; clicks++)
            Tap(Host.ScreenSize / 2, pause: pause);
        // Three levels are owed, but just one skill is taken, and the fight still stands because
        // the next choice is open.
        Assert.Equal((learned + 1, false), (Services.SkillGroupService.LearnTimes, GameState.IsRunning));
    }

    [Fact]
    public void The_last_thing_pointed_at_takes_its_pointer_along()
    {
        const int LuckyBox = 1005031;
        // Starts at -1, so that an event that never came cannot be taken for a count of 0.
        var pointers = -1;
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnItemTips, (_, count) => pointers = count);
        var box = GameBattleManager.Instance.CreateItem(Services.HeroService.HeroPosition + new System.Numerics.Vector2(30, 0), LuckyBox);
        Host.StepSeconds(0.1);
        Assert.Equal(1, pointers);
        GameBattleManager.Instance.Delete(box);
        Host.StepSeconds(0.1);
        Assert.Equal(0, pointers);
    }

    [Fact]
    public void What_an_elite_has_left_pays_for_the_wheel_beside_it()
    {
        const int LuckyBox = 1005031, BattleCoin = 4000041;
        var place = Services.HeroService.HeroPosition;
        GameBattleManager.Instance.CreateItem(place, LuckyBox);
        // The coins lie between 3 and 5 units from the hero, who does not walk; they must still be
        // counted when the wheel opens. Five of them make the expected 50.
        for (var coin = 0; coin < 5; coin++)
            GameBattleManager.Instance.CreateItem(place + new System.Numerics.Vector2(3, coin), BattleCoin);
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeSkillTrainView>() is { Visible: true }, 4));
        Assert.Equal("50", UIManager.Instance.GetWindow<LandscapeSkillTrainView>()!.Node.FindDeep("m_text_Coins")!.Get<Label>()!.Text);
    }

    /// <summary>As when he goes home, or closes the game, in the moment at which a coin reaches him.</summary>
    [Fact]
    public void What_is_on_its_way_to_him_when_he_takes_all_is_paid_once()
    {
        const int SeasonCoin = 1005012, Coins = 60;
        // One coin in each frame, so that they are at different points of their way when the first
        // one arrives.
        for (var coin = 0; coin < Coins; coin++)
        {
            GameBattleManager.Instance.CreateItem(Services.HeroService.HeroPosition, SeasonCoin);
            Host.Step();
        }
        Assert.True(Host.StepUntil(static () => Services.StatisticsService.SeasonCoin > 0, 4));
        // What the first arrival has brought is taken as the worth of one coin. With 60 coins the
        // sum at the end must be 60 times that: a lost coin makes it smaller, one paid twice makes
        // it larger.
        var worth = Services.StatisticsService.SeasonCoin;
        GameBattleManager.Instance.TakeTreasure();
        Host.StepSeconds(1);
        Assert.Equal(Coins * worth, Services.StatisticsService.SeasonCoin);
    }

    /// <summary>The dead would pay for skills that they cannot take, and two windows at once lead nowhere.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_box_waits_for_whoever_falls_or_chooses_before_it_opens(bool falls)
    {
        var hero = Services.HeroService;
        if (falls)
        {
            // With one automatic revive he falls and gets up without anybody pressing a button, so
            // the box has something to wait for that ends by itself.
            hero.AutoReviveTimes = 1;
            hero.CostHpPercent(2);
            Host.Step();
        }
        else
        {
            hero.LevelUp();
        }
        GameBattleManager.Instance.CreateEffect(new EffetInfo { Type = EffectType.LUCKY }, hero.heroEntity, hero.heroEntity, -1);
        Host.StepSeconds(0.5);
        // Half a second later the wheel must still be closed, whether he lies there or has a
        // choice before him.
        Assert.Null(UIManager.Instance.GetWindow<LandscapeSkillTrainView>());
        if (!falls)
        {
            // The choice has to be made before the wheel can come; the fallen hero needs no tap.
            Host.StepSeconds(1);
            Tap(0, 0);
        }
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeSkillTrainView>() is { Visible: true }, 4));
        Assert.True(hero.IsLive);
    }

    [Fact]
    public void The_end_of_the_level_is_one_victory_even_with_a_pause_in_it()
    {
        var (level, victories) = (Services.MapService.Director, 0);
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnPassLevel, () => victories++);
        level.Time = level.Duration + 1;
        Host.StepUntil(() => victories > 0, 1);
        // A pause is laid over the victory and taken away again. Neither may count the victory
        // twice or set the fight going.
        GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.Pause);
        Host.StepSeconds(0.5);
        GameEventMgr.Instance.Send(BattleEvent.PopProcedure);
        Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeRewardNormalView>() is not null, 2);
        Assert.Equal((1, false), (victories, GameState.IsRunning));
        // Nothing is left to resume after the victory, but there is still a result to settle.
        Assert.False(AttributeBridgeManager.TryResumeBattle());
        Assert.True(AttributeBridgeManager.Instance.TrySettle());
        // Events that arrive late, after the result is settled, must not wake the fight.
        foreach (var late in new[] { BattleEvent.BackMainProcedure, BattleEvent.PopProcedure })
            GameEventMgr.Instance.Send(late);
        Assert.False(GameState.IsRunning);
    }

    [Fact]
    public void Whoever_reads_the_signpost_has_time_to_follow_it()
    {
        var level = Services.MapService.Director;
        Services.MapService.OpenMapTriggerByName("waypost", resetPosition: true, Services.HeroService.HeroPosition);
        Host.StepSeconds(0.5);
        // One second past the end the signpost must still answer. The next test goes six seconds
        // past it, where the victory comes first.
        level.Time = level.Duration + 1;
        Host.StepSeconds(1);
        UIManager.Instance.GetWindow<LandscapeMainBattleView>()!.Node.FindDeep("m_btn_Chat")!.Get<Button>()!.Click();
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeInMap2View>() is not null, 2));
    }

    [Fact]
    public void Whoever_asks_for_the_way_on_as_the_victory_comes_is_paid_once()
    {
        var level = Services.MapService.Director;
        Services.MapService.OpenMapTriggerByName("waypost", resetPosition: true, Services.HeroService.HeroPosition);
        Host.StepSeconds(0.5);
        level.Time = level.Duration + 6;
        Host.StepUntil(static () => GameState.IsWon, 1);
        // Pressed when the fight is won but its window is not yet there. The reward must open, and
        // the way on must not, or both would follow from one victory.
        UIManager.Instance.GetWindow<LandscapeMainBattleView>()!.Node.FindDeep("m_btn_Chat")!.Get<Button>()!.Click();
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeRewardNormalView>() is not null, 2));
        Assert.Null(UIManager.Instance.GetWindow<LandscapeInMap2View>());
    }

    [Fact]
    public void Who_is_frozen_walks_on_only_when_the_ice_has_melted()
    {
        const int TwoSeconds = 1100901;
        var hero = Services.HeroService;
        // The key is pressed and never released, so he should walk on by himself once he can.
        Host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.D));
        Host.StepSeconds(0.3);
        Assert.True(hero.IsMoving);
        GameBattleManager.Instance.CreateEffect(new EffetInfo(EffectType.FREEZE, TwoSeconds, []), hero.heroEntity, hero.heroEntity, hero.heroEntity, 1,
            [new EffectParmas.TargetInfo(hero.heroEntity, hero.heroEntity)]);
        Host.Step(3);
        // His place is taken three frames after the freeze, when he should already be held. One
        // second later it must be exactly the same; after two more the ice is gone and he has
        // walked further than one unit.
        var place = hero.HeroPosition;
        Host.StepSeconds(1);
        Assert.Equal((false, place), (hero.IsMoving, hero.HeroPosition));
        Host.StepSeconds(2);
        Assert.True(hero.HeroPosition.X > place.X + 1);
    }

    [Fact]
    public void Nobody_wins_lying_down()
    {
        var level = Services.MapService.Director;
        Services.HeroService.CostHpPercent(2);
        Host.Step();
        // The time runs out while he lies there. The window of the fallen must come, and the fight
        // may be neither won nor running.
        level.Time = level.Duration + 1;
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeHeroDieView>() is not null, 3));
        Assert.False(GameState.IsWon || GameState.IsRunning);
    }
}
