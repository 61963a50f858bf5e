/*
 * Checks what a run starts with: gear, cards, skills, health, the view and the hero's shape, and
 * how changes during the fight take hold. A test usually prepares the player first and then
 * enters, because what he brings is taken over on entry; it then steps the host until a window, a
 * bullet or a value appears. StepUntil returns whether that happened within the given seconds, so
 * its result is asserted in both directions. SkillsOfAll reads the skills in play from the entity
 * cache for the tests that change weapons.
 */
using System.Numerics;
using GameConfig;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

/// <summary>What a player has earned before counts from the first second.</summary>
public sealed class StartTests : EntryFixture
{
    private const int Vest = 3001013;
    private const int Necklace = 3001022;
    private const int Glove = 3001031;

    [Fact]
    public void Red_gear_brings_its_revive_its_pick_and_its_other_offers_once()
    {
        var bag = Player.EquipmentAndBagModule;
        foreach (var piece in new[] { Vest, Necklace, Glove })
            bag.WearEquipment(bag.AddEquipment(new EquipmentGetParam(piece, 1, PropQuality.Red), ChangeReason.Normal), EquipmentHelper.GetBackpackTypeByID(piece));
        EnterChapter(1);

        // No level has been gained here, so the window with the skills can only come from the
        // gear.
        Assert.True(Host.StepUntil(static () => Manager.GetWindow<LandscapeSelectSkillView>() is not null, 3));
        Assert.Equal((1, 1), (Services.HeroService.AutoReviveTimes, Services.HeroService.ReselectCount));
        // One revive is used up and everything from outside is then worked out again. The result
        // must be (0, 1): the refresh neither gives the revive back nor adds a second reselection.
        Services.HeroService.AutoReviveTimes--;
        Services.RefreshAllOutSideAttributeInfo();
        Services.HeroService.RefreshPlayer();
        Assert.Equal((0, 1), (Services.HeroService.AutoReviveTimes, Services.HeroService.ReselectCount));
    }

    /// <summary>He would learn slowly there, and find little in the chests.</summary>
    [Fact]
    public void Cards_that_woke_at_the_stop_before_do_not_count_as_choices_here()
    {
        // Two cards are awake before he enters and a third wakes in the chapter. All three are
        // active, but only the last is a choice made here, hence (3, 1).
        GameEventMgr.Instance.Send(BattleEvent.OnBattleMagicCardChange, new Dictionary<int, int> { [101] = 0, [102] = 0 }, 3, 0, -1, false);
        EnterChapter(1);
        Services.MagicCardService.ActiveOneCard(103, star: 0);
        Assert.Equal((3, 1), (Services.MagicCardService.ActiveCardList.Count, HeroService.Choices));
    }

    [Fact]
    public void Skills_that_everybody_begins_with_do_not_count_as_choices_either()
    {
        EnterChapter(18);
        TakeSkills();
        // The three skills count as learned, yet not as choices, so the two numbers must differ.
        Assert.Equal((3, 0), (Services.SkillGroupService.LearnTimes, HeroService.Choices));
    }

    /// <summary>What he takes would strike where nobody stands yet, and the level's title would pass behind the window.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_begins_with_skills_chooses_them_once_he_stands_there_and_before_anybody_comes(bool isDaily)
    {
        if (isDaily)
            Player.StartDaliyChallengeBattle(0);
        else
            Player.StartAreaChapterBattle(18, BattleType.Task, BattleDiff.Dif1);
        // A fixed seed makes the run repeatable. It is set before OnEnter, which starts the fight.
        GameBattleSetting.Instance.Seed = 1;
        Entry.OnEnter();
        Assert.True(Host.StepUntil(static () => Manager.GetWindow<LandscapeSelectSkillView>() is { Visible: true }, 20));
        // The window may come only when he can be seen, so this is checked at the moment when the
        // window first shows.
        Assert.False(Services.HeroService.IsInvisible);
        TakeSkills();
        // All three skills are taken while there is no monster yet; the next line makes sure that
        // the fight does begin afterwards.
        Assert.Equal((3, 0), (Services.SkillGroupService.LearnTimes, Services.MonsterService.MonsterAmount));
        Assert.True(Host.StepUntil(static () => Services.MonsterService.MonsterAmount > 0, 4));
    }

    [Fact]
    public void What_he_has_just_turned_down_does_not_come_again_at_once()
    {
        EnterChapter(18);
        TakeSkills();
        // A skill that was offered twice and never picked has PickTimes 0 and ShowTimes 2. With
        // three choices in a row, none may be in that state.
        Assert.DoesNotContain(Services.SkillGroupService.SkillGroupPool, static unit => unit is { PickTimes: 0, ShowTimes: > 1 });
    }

    /// <summary>Each counts as soon as he has taken it.</summary>
    [Fact]
    public void Who_is_interrupted_between_his_first_skills_has_those_and_chooses_the_others()
    {
        EnterChapter(18);
        // The fight is closed after each pick. Learned and still due always add up to three: (1,
        // 2), then (2, 1), then (3, 0).
        for (var taken = 1; taken <= 3; taken++)
        {
            Assert.True(Host.StepUntil(static () => Manager.GetWindow<LandscapeSelectSkillView>() is { Visible: true }, 3));
            Host.StepSeconds(1);
            Tap(0, 0);
            // The tap needs a moment to be carried out; the fight is closed only after that, so
            // the pick belongs to what is kept.
            Host.StepSeconds(0.6);
            Reenter();
            Assert.Equal((taken, 3 - taken), (Services.SkillGroupService.LearnTimes, Services.HeroService.PicksDue));
        }
        // The condition must not come true: with no pick left, nothing may halt the game during
        // the next two seconds.
        Assert.False(Host.StepUntil(static () => !GameState.IsRunning, 2));
    }

    [Fact]
    public void Skills_that_are_left_to_themselves_are_so_until_the_run_ends()
    {
        EnterChapter(1);
        // The button is the parent of the light, so clicking it switches the light and the
        // automatic choice on.
        Light().Parent!.Get<Button>()!.Click();
        GoOn();
        Assert.True(Light().Active && HeroService.IsAuto);
        // Going on to the next chapter has kept the choice. Only after the run is forgotten does
        // the same way lead to a light that is off.
        Player.ForgetRun();
        GoOn();
        Assert.False(Light().Active || HeroService.IsAuto);

        // The windows are closed in between, so the next chapter shows a window of its own and not
        // the one that was left.
        void GoOn()
        {
            Entry.OnLeave();
            Manager.CloseAllWindows();
            EnterChapter(2);
        }

        // This is a function and not a variable because the window is a new one after GoOn, and an
        // old node would still show the old state.
        static Node Light() => Manager.GetWindow<LandscapeMainBattleView>()!.Node.FindDeep("m_go_AutoHeightLight")!;
    }

    [Theory]
    [InlineData(null)]
    [InlineData(BackpackType.Clothes)]
    public void The_hero_has_the_health_that_the_lobby_promises(BackpackType? filledOnTheWay)
    {
        SavedPlayers.Enter(SavedPlayers.Rich, ServerTimeMgr.Instance.GetNowTime());
        GameStart.LoadAll();
        // With null he keeps all his gear. Otherwise the piece in that place is taken off before
        // he enters, and the lobby and the fight must both reckon without it.
        if (filledOnTheWay is { } place)
            Player.EquipmentAndBagModule.TakeOffEquipment(place, false);
        EnterChapter(1);
        Host.StepSeconds(1);
        var (lobby, hero) = (AttributeBridgeManager.Instance, Services.HeroService.HeroAttributes);
        // The lobby's values are worked out afresh from the current gear, so the hero is compared
        // with what the lobby would show now. The tolerance allows for rounding of floats.
        lobby.CalculateAttribute(lobby.GetAttributeInfo());
        Assert.Equal(lobby.GetAttrbuteValue(AttrType.MAX_HP), hero.GetValue(AttrType.MAX_HP), 0.01f);
    }

    [Fact]
    public void The_view_waits_for_the_hero_to_come_down()
    {
        EnterChapter(1);
        var before = Services.CameraService.CameraPosition;
        // The key is never released, so he would walk all the time. In the first 0.7 seconds the
        // view may move by 0.1 at most; a second later it must have moved by 1 to 4, measured from
        // the same start.
        Host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.D));
        Host.StepSeconds(0.7);
        Assert.InRange(Services.CameraService.CameraPosition.X - before.X, 0, 0.1f);
        Host.StepSeconds(1);
        Assert.InRange(Services.CameraService.CameraPosition.X - before.X, 1, 4);
    }

    [Fact]
    public void Who_defends_something_learns_with_each_level_whatever_cards_he_carries()
    {
        SavedPlayers.Enter(SavedPlayers.Middle, ServerTimeMgr.Instance.GetNowTime());
        Player.InitData();
        // Without carried cards the test would say nothing, since there would be none that could
        // take the place of the skills.
        Assert.NotEmpty(Player.MagicCardModule.CarriedCards);
        Player.StartDefenceBattle();
        Enter();
        Services.HeroService.LevelUp();
        Assert.True(Host.StepUntil(static () => Manager.GetWindow<LandscapeSelectSkillView>() is not null, 3));
    }

    /// <summary>Otherwise a skill for more health does nothing there but empty the bar.</summary>
    [Fact]
    public void What_is_defended_has_the_whole_health_of_its_hero_also_when_that_grows()
    {
        SavedPlayers.Enter(SavedPlayers.Rich, ServerTimeMgr.Instance.GetNowTime());
        GameStart.LoadAll();
        Player.StartDefenceBattle();
        Enter();
        Host.StepSeconds(1);
        var hero = Services.HeroService;
        // The health of what is defended is compared with the hero's maximum, not with its own, so
        // it must start full and at his size.
        Assert.Equal(hero.HeroAttributes.GetValue(AttrType.MAX_HP), hero.DefenceAttributes!.GetValue(AttrType.HP));
        // Raising this attribute raises the hero's maximum. The current health of what is defended
        // has to follow within a tenth of a second; if it stayed behind, its bar would no longer
        // be full.
        hero.HeroAttributes.SetValue(AttrType.EXT_PRE_HP, hero.HeroAttributes.GetValue(AttrType.EXT_PRE_HP) + 1);
        Host.StepSeconds(0.1);
        Assert.Equal(hero.HeroAttributes.GetValue(AttrType.MAX_HP), hero.DefenceAttributes.GetValue(AttrType.HP));
        Host.StepSeconds(1);
        Assert.True(hero.HeroPosition.Y > hero.DefenceSceneObject!.Position.Y + 1, "He stands in what he defends.");
    }

    [Fact]
    public void Who_defends_something_for_the_first_time_has_a_button_for_his_own_skill()
    {
        GameStart.LoadAll();
        Player.StartDefenceBattle();
        Enter();
        Host.StepSeconds(1);
        // Only visible buttons that have a skill count, so an empty place among them is no result.
        // The places are sorted because the order of the nodes does not matter.
        var buttons = Manager.GetWindow<DefenceBattleView>()!.Node.GetAll<SkillBehaviour>(includeHidden: false).Where(static button => button.skillId > 0);
        Assert.Equal([1, 2], buttons.Select(static button => button.pos).Order());
    }

    [Fact]
    public void Who_defends_something_returns_to_his_post_when_a_skill_has_carried_him_off()
    {
        const int Rush = 901110;
        Player.StartDefenceBattle();
        Enter();
        Host.StepSeconds(2);
        var hero = Services.HeroService;
        var post = hero.HeroPosition;
        GameBattleManager.Instance.CreateEffect(new EffetInfo(EffectType.RUSH, Rush, []), hero.heroEntity, hero.heroEntity, hero.heroEntity);
        // He must first be more than 3 away. Without this check the next one would hold at once if
        // the skill had not moved him.
        Assert.True(Host.StepUntil(() => Vector2.Distance(hero.HeroPosition, post) > 3, 1));
        Assert.True(Host.StepUntil(() => Vector2.Distance(hero.HeroPosition, post) < 0.1f, 4));
    }

    [Theory]
    [InlineData(1001, 2, 1105)]
    [InlineData(1002, 12, 377)]
    [InlineData(1003, 22, 352)]
    [InlineData(1004, 32, 338)]
    public void A_second_skill_that_was_learned_has_a_button_of_its_own(int hero, int skill, int shot)
    {
        Player.HeroModule.UnlockHero(hero);
        Player.HeroModule.InviteHero(hero);
        // The level comes before the skill is learned, and the assertion below makes sure that
        // learning it has succeeded.
        Player.PlayerModule.AddLevel(1);
        Assert.True(Player.HeroModule.ActiveSkillUpLv(hero, skill));
        EnterChapter(1);
        Host.StepSeconds(2);
        // His usual attack must not fire this shot by itself, or the check after the key would
        // prove nothing.
        Assert.False(Flies());
        Host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.E));
        // The bullets are looked at while time passes and not just at the end, because one may be
        // gone again by then.
        Assert.True(Host.StepUntil(Flies, 3));

        bool Flies()
        {
            var bullets = GameBattleManager.Instance.EcsCache.BulletCache;
            foreach (var bullet in bullets.All)
            {
                if (bullets.Get(bullet).id == shot)
                    return true;
            }
            return false;
        }
    }

    [Fact]
    public void Who_takes_up_another_staff_in_a_fight_does_what_that_one_can_and_no_more()
    {
        const int Mage = 1002, ForLong = 17, ForShort = 18, Lollipop = 3001002;
        var (heroes, bag) = (Player.HeroModule, Player.EquipmentAndBagModule);
        heroes.UnlockHero(Mage);
        heroes.InviteHero(Mage);
        Player.PlayerModule.AddLevel(2);
        Assert.True(heroes.ActiveSkillUpLv(Mage, ForLong) && heroes.ActiveSkillUpLv(Mage, ForShort));
        EnterChapter(1);
        // He has learned both skills, but the weapon in his hand decides which one is there: the
        // first with his own staff, the second with the lollipop, and the first again when he
        // takes that off.
        Assert.Equal((true, false), (Has(ForLong), Has(ForShort)));
        bag.WearEquipment(bag.AddEquipment(new EquipmentGetParam(Lollipop, 1, PropQuality.White), ChangeReason.Normal), BackpackType.Weapons);
        // The change takes effect in the course of the next steps, so the skills are not read
        // right away.
        Host.Step(2);
        Assert.Equal((false, true), (Has(ForLong), Has(ForShort)));
        bag.TakeOffEquipment(BackpackType.Weapons, false);
        Host.Step(2);
        Assert.Equal((true, false), (Has(ForLong), Has(ForShort)));

        // The first skill in the table row of a learned one is taken as the sign that it is in
        // play.
        static bool Has(int learned) => SkillsOfAll().Contains(TableManager.Instance.Config.TbHeroActiveSkill[learned].InSkills[0]);
    }

    [Fact]
    public void What_is_found_on_the_road_is_of_use_at_once()
    {
        const int Card = 101;
        EnterChapter(1);
        // The test does not put the vest on itself; rewarding it has to be enough. The second id
        // is 6000101, which must unlock card 101.
        foreach (var find in new[] { Vest, 6000000 + Card })
            Services.StatisticsService.RewardItem(find, 1);
        Assert.True(Host.StepUntil(static () => Player.EquipmentAndBagModule.WearEquipmentDic.ContainsKey(BackpackType.Clothes), 1));
        Assert.True(Player.MagicCardModule.CheckCardIsUnlock(Card));
    }

    [Fact]
    public void Nobody_brings_more_health_than_he_can_have_or_more_than_one_pair_of_wings()
    {
        EnterChapter(1);
        var hero = Services.HeroService;
        // Both the health brought along and the current one are far too high; after a while the
        // current one must be down at the maximum.
        Services.OutSideAttributeInfo.LastHp = 99_999;
        hero.HeroAttributes.SetValue(AttrType.HP, 99_999f);
        hero.ChangeHeroWingAsset(1);
        var back = hero.HeroSceneObject!.Find("Skeleton/Wing")!;
        // Counted with the first wings on. The same count after the second pair shows that they
        // have replaced the first and do not hang beside them.
        var worn = back.Children.Count;
        hero.ChangeHeroWingAsset(2);
        Host.StepSeconds(1.5);
        Assert.Equal(hero.HeroAttributes.GetValue(AttrType.MAX_HP), hero.HeroAttributes.GetValue(AttrType.HP));
        Assert.Equal(worn, back.Children.Count);
    }

    [Fact]
    public void Who_finds_a_weapon_or_learns_something_as_he_dies_has_it_once_he_lives_again()
    {
        const int Sword = 3001001;
        EnterChapter(1);
        Host.StepSeconds(1.5);
        var (hero, bag) = (Services.HeroService, Player.EquipmentAndBagModule);
        hero.AutoReviveTimes = 1;
        hero.CostHpPercent(2);
        Host.StepSeconds(0.5);
        Assert.False(hero.IsLive);
        bag.WearEquipment(bag.AddEquipment(new EquipmentGetParam(Sword, 1, PropQuality.Red), ChangeReason.Normal), BackpackType.Weapons);
        hero.LevelUp();
        // The wait ends with whichever comes first, his revival or the window. The next line then
        // demands that it was the revival, so the choice may not open while he is dead.
        Assert.True(Host.StepUntil(static () => Services.HeroService.IsLive || Manager.GetWindow<LandscapeSelectSkillView>() is not null, 5));
        Assert.True(hero.IsLive);
        Host.Step(2);
        Assert.Contains(TableManager.Instance.Config.InWeapon[Sword].SkilGroup, SkillsOfAll());
        // The level gained while he was dead is not lost: its choice comes within a second of his
        // return.
        Assert.True(Host.StepUntil(static () => Manager.GetWindow<LandscapeSelectSkillView>() is not null, 1));
    }

    [Fact]
    public void Who_was_a_slime_when_the_game_closed_is_himself_again_and_has_rested()
    {
        EnterChapter(1);
        // Both the low health and the slime's shape are in the save. On resuming, the skin must be
        // null and the health 0, not 1.
        Services.OutSideAttributeInfo.LastHp = 1;
        AttributeBridgeManager.Instance.transformId = 1101;
        Services.RefreshAllOutSideAttributeInfo();
        Assert.Equal("Slime", Services.OutSideAttributeInfo.TransformSkinID);
        Services.Save();
        // The transformation is taken back before reading, so that a slime in the result could
        // only come from what was saved.
        AttributeBridgeManager.Instance.transformId = 0;
        var resumed = AttributeBridgeManager.Instance.GetAllOutSideAttributeInfo(false);
        Assert.Equal((null, 0), (resumed.TransformSkinID, resumed.LastHp));
        // The same at the signpost to the next stop.
        AttributeBridgeManager.Instance.transformId = 1101;
        Player.KeepAreaChapterBattle(2);
        AttributeBridgeManager.Instance.transformId = 0;
        Assert.Null(AttributeBridgeManager.Instance.GetAllOutSideAttributeInfo(false).TransformSkinID);
    }

    [Fact]
    public void A_fight_that_an_update_has_made_impossible_is_offered_once()
    {
        const int Gone = 989;
        EnterChapter(1);
        // The skin with this id stands for one that no longer exists, so the saved fight cannot be
        // set up again.
        Services.OutSideAttributeInfo.SkinID = Gone;
        Services.Save();
        Entry.OnLeave();
        Assert.True(AttributeBridgeManager.TryResumeBattle());
        Entry.OnEnter();
        // Entering the broken fight has to withdraw the offer; if it stayed, he would be led into
        // the same fight each time.
        Assert.True(Host.StepUntil(static () => !AttributeBridgeManager.TryResumeBattle(), 20));
    }

    /// <summary>
    /// Returns the ids of all skills in the cache, whoever has them, and with repetitions. A check
    /// with Contains therefore does not say whose skill it is.
    /// </summary>
    private static List<int> SkillsOfAll()
    {
        var (skills, ids) = (GameBattleManager.Instance.EcsCache.SkillCache, new List<int>());
        foreach (var skill in skills.All)
            ids.Add(skills.Get(skill).id);
        return ids;
    }
}
