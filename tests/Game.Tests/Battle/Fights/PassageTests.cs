/*
 * Plays chapters whose course hangs on places in the scene: doors, a bridge, crystals, and the
 * arrow towards a place not yet done. Begin enters a chapter, switches it to the wave procedure
 * and lets it settle, and Open then activates the places that share an id. After that a test moves
 * the hero, creates monsters or sends events, steps the host's clock and reads services or
 * windows. Where the level itself must bring something about, the test jumps along the director's
 * timeline instead of calling Open.
 */
using System.Numerics;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Flow;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.Battle;

/// <summary>Levels that somebody walks through: the hero by doors, monsters over a bridge.</summary>
public sealed class PassageTests : EntryFixture
{
    private const int Crystals = 2;
    private const int Doors = 402;
    private const int Bridge = 306;
    private const int Crosser = 1138;
    private const int MostCrossings = 50;

    private static GameBattleManager Battle => GameBattleManager.Instance;

    [Fact]
    public void Whoever_goes_in_at_one_door_comes_out_at_the_one_opposite_and_may_go_back()
    {
        Begin(Doors);
        Open(17);
        var hero = Services.HeroService;
        foreach (var (door, other) in new[] { (1, 2), (2, 1), (3, 4) })
        {
            // Round one ends at point 2, which is also where round two goes in. The stay at the
            // origin takes the hero off that exit, so that each round is a new entry.
            hero.TeleportHero(Vector3.Zero);
            Host.StepSeconds(1.2);
            hero.TeleportHero(Services.MapService.GetSceneTeloporPointById(door));
            Host.Step(3);
            var exit = Services.MapService.GetSceneTeloporPointById(other);
            Assert.True(Vector2.Distance(new(exit.X, exit.Y), hero.HeroPosition) < 0.5f, $"door {door}: {hero.HeroPosition}");
        }
    }

    [Fact]
    public void Too_many_who_cross_the_bridge_lose_the_battle()
    {
        Begin(Bridge);
        Open(18);
        GameEventMgr.Instance.Send(BattleEvent.OnTimeLineEvent, TimeLineEvent.InShowTowerUIBar, "");
        // The remainder spreads the monsters over nine rows, y from -5 to 3: monster 8 stands at
        // 3, monster 9 at -5 again.
        for (var monster = 0; monster < MostCrossings; monster++)
            Battle.CreateMonster(new Vector2(13, monster % 9 - 5), Crosser, null, rotation: 90);
        Host.StepSeconds(3);
        // Fifty crossings are still allowed, so this must be checked before the next monster is
        // made, whose crossing loses the battle. Zero kills shows that none of the fifty was
        // counted as beaten instead.
        Assert.Null(UIManager.Instance.GetWindow<LandscapeFailedNormalView>());
        Assert.Equal(0, Services.StatisticsService.MonsterKills);
        Battle.CreateMonster(new Vector2(13, 0), Crosser, null, rotation: 90);
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeFailedNormalView>() is not null, 5));
    }

    [Theory]
    [InlineData(Doors, 17)]
    [InlineData(Bridge, 18)]
    public void What_a_level_is_about_is_there_again_when_the_fight_goes_on(int chapter, int open)
    {
        Begin(chapter);
        // Nothing is opened by hand here: the places have to come from the jump and outlast saving
        // and entering again, so they are looked up only after Reenter.
        Services.MapService.Director.Jump(20);
        Services.Save();
        Reenter();
        var places = Services.MapService.Component.Node.GetAll<SceneTriggerHelper>().ToLookup(static place => place.id, static place => place.Node.Active);
        Assert.DoesNotContain(false, places[open]);
        Assert.DoesNotContain(true, places[2]);
        Assert.Equal(chapter == Bridge, UIManager.Instance.GetWindow<LandscapeMainBattleView>()!.Node.FindDeep("m_go_exp")!.Active);
    }

    [Fact]
    public void Whoever_takes_his_time_to_light_the_crystals_does_not_stand_alone_there()
    {
        EnterChapter(Crystals);
        // Neither a new level nor a lost fight comes between.
        Services.HeroService.HeroAttributes.SetValue(AttrType.EXT_PRE_EXP, -1f);
        Services.HeroService.HeroAttributes.SetValue(AttrType.EXT_REDUCE_HURT, 1f);
        Services.MapService.Director.Jump(51);
        Host.StepSeconds(60);
        // Counted only after the long wait, so a rise proves that monsters still come. Meanwhile
        // the level's clock must have stopped: it began at 51 and may show no more than 51.6 after
        // a minute.
        var kills = Services.StatisticsService.MonsterKills;
        Assert.True(Host.StepUntil(() => Services.StatisticsService.MonsterKills > kills, 20));
        Assert.InRange(Services.MapService.RealTime, 51.4, 51.6);
    }

    [Theory]
    [InlineData(1, "crystal1")]
    [InlineData(4, "lantern")]
    public void An_arrow_leads_to_what_the_level_still_waits_for(int places, string last)
    {
        Begin(Crystals);
        Open(places);
        // Reports the whole group as done except one place, which leaves the arrow a single goal.
        foreach (var done in Services.MapService.Component.Node.GetAll<SceneTriggerHelper>().Where(place => place.id == places && place.Node.Name != last).ToArray())
            GameEventMgr.Instance.Send(BattleEvent.OnSceneTiggerFeedBack, done, 1);
        var goal = Services.MapService.GetMapTrigger(last)!.Node;
        goal.Position = new Vector3(-6.5f, -5.2f, 0);
        Services.HeroService.TeleportHero(new Vector3(8, 3, 0));
        Host.StepSeconds(2);
        var arrow = (Panel)UIManager.Instance.GetWindow<LandscapeMainBattleView>()!.Node.FindDeep("m_tf_MonsterArrowParent")!;
        // The angle is worked out from where the hero stands now, not from where he was put, as
        // the two must match exactly.
        Assert.Equal((true, HeroAimWidget.AngleOf(goal.Position.AsVector2() - Services.HeroService.HeroPosition)), (arrow.Active, arrow.Turn));
    }

    /// <summary>Nothing happens on that field but what the test does.</summary>
    private void Begin(int chapter)
    {
        EnterChapter(chapter);
        TakeSkills();
        GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.WaveMonster);
        Host.StepSeconds(2);
    }

    private static void Open(int places)
    {
        foreach (var place in Services.MapService.Component.Node.GetAll<SceneTriggerHelper>().Where(place => place.id == places).ToArray())
            place.Node.Active = true;
    }
}
