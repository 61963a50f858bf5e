/*
 * Begins a fight, changes something in it or in what the player owns, closes the game and goes on,
 * then checks which changes are still there. Most of the way runs through CloseAndGoOn, which has
 * Reenter leave and enter again and then lets two seconds pass. The state is read through the
 * shared Services and Player, so a value from before must be copied into a local before the fight
 * is closed. Where a test calls Services.Save itself, what it does afterwards is newer than that
 * save, and the assertions say which side counts.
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
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.Battle;

/// <summary>The game was closed in the middle of a fight, and it goes on.</summary>
public sealed class ResumedFightTests : EntryFixture
{
    [Fact]
    public void What_he_has_bought_and_eaten_still_works()
    {
        const int MagnifyingGlass = 2003021, Cheese = 2003022, Whetstone = 1, Shot = 1002;
        EnterChapter(1);
        Host.StepSeconds(2);
        var before = Strength();
        // Both things are used with the same key, so each round hands over one thing, presses the
        // key and releases it before the next begins.
        foreach (var (thing, key) in new[] { (MagnifyingGlass, Key.X), (Cheese, Key.X) })
        {
            Player.AddProp(thing, 1);
            Host.StepSeconds(0.6); // no double press
            Host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: key));
            Host.Step(2);
            Host.Scene.Input.Feed(new InputEvent(InputKind.KeyUp, Key: key));
        }
        Services.HeroService.TakeSkillBuff(Whetstone);
        Host.StepSeconds(0.2);
        var after = Strength();
        // Both values must have risen before the fight is closed. Otherwise the comparison at the
        // end would also hold if nothing had worked in the first place.
        Assert.True(after.Attack > before.Attack && after.Size > before.Size);
        CloseAndGoOn();
        Assert.Equal(after, Strength());

        // The attack is rounded to three places, because the two results are compared exactly and
        // a sum of floats may differ in its last digits when it is built up again.
        static (float Attack, float Size) Strength() =>
            (MathF.Round(Services.HeroService.HeroAttributes.GetValue(AttrType.TotalDAMAGE), 3), Services.BulletService.NewAttributes(Shot).Scale);
    }

    /// <summary>But he keeps what it has given him in gold.</summary>
    [Theory]
    [InlineData(false, 60)]
    [InlineData(true, 10)]
    public void What_the_wheel_has_taught_him_since_the_save_is_paid_back_once(bool isGold, int coins)
    {
        EnterChapter(1);
        Player.AddProp(PropDefine.BattleCoin, 60);
        // The wheel's window is opened by this step of the procedure, and it must be there after
        // the wait, since the next line uses it without a check for null.
        GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.RewardSkill);
        Host.StepSeconds(1.5);
        var (wheel, skills) = (UIManager.Instance.GetWindow<LandscapeSkillTrainView>()!, Services.SkillGroupService);
        var prize = isGold ? skills.GetCoinSkill() : skills.GetNewSkills();
        wheel.Display(prize[..1], 1, 0, prize);
        wheel.Node.FindDeep("m_btn_continue")!.Get<Button>()!.Click();
        // The wheel has taken 50 of the 60 coins in both cases. A skill is lost on going on, so
        // the 50 come back and he has 60; gold stays with him, so he is left with 10.
        Assert.Equal(10, Player.GetPropCount((int)PropDefine.BattleCoin));
        // The second round shows that the coins are paid back once: a second payment would make it
        // 110 instead of 60.
        for (var time = 0; time < 2; time++)
        {
            CloseAndGoOn();
            Assert.Equal(coins, Player.GetPropCount((int)PropDefine.BattleCoin));
        }
    }

    [Fact]
    public void He_holds_the_weapon_that_he_has_put_on_last()
    {
        const int Found = 3001009;
        EnterChapter(1);
        Player.AddProp(Found, 1);
        var bag = Player.EquipmentAndBagModule;
        // The highest key is taken for the piece that was just added. If it belonged to another
        // weapon, the assertion on the weapon's ID would fail.
        bag.WearEquipment(bag.EquipmentInfoDic.Keys.Max(), BackpackType.Weapons);
        CloseAndGoOn();
        Assert.Equal(Found, Services.OutSideAttributeInfo.WeaponsID);
    }

    /// <summary>A red vest makes him stand up once.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void He_wears_what_he_has_put_on_since_the_save(bool isInTown)
    {
        const int Vest = 3001013;
        EnterChapter(1);
        Services.Save();
        // Both values are read before the vest is put on in either case, so that they can serve as
        // the base for the comparison.
        var (health, revives) = (Services.HeroService.HeroAttributes.GetValue(AttrType.MAX_HP), Services.HeroService.AutoReviveTimes);
        if (!isInTown)
            PutOn();
        // In town the vest is put on by the action that is handed to Reenter; otherwise he already
        // wears it, put on in the fight after the save. Both must lead to the same result.
        CloseAndGoOn(isInTown ? PutOn : null);
        Assert.True(Services.HeroService.HeroAttributes.GetValue(AttrType.MAX_HP) > health);
        Assert.Equal(revives + 1, Services.HeroService.AutoReviveTimes);
        // Going on a second time must not add the vest's revive again: the count stays at one more
        // than before, not two.
        CloseAndGoOn();
        Assert.Equal(revives + 1, Services.HeroService.AutoReviveTimes);

        static void PutOn()
        {
            var bag = Player.EquipmentAndBagModule;
            bag.WearEquipment(bag.AddEquipment(new EquipmentGetParam(Vest, 1, PropQuality.Red), ChangeReason.Normal), BackpackType.Clothes);
        }
    }

    [Fact]
    public void His_cards_have_the_stars_that_they_have_got_since()
    {
        const int Match = 101;
        var cards = Player.MagicCardModule;
        cards.UnLockMagicCard(Match, 0);
        EnterChapter(1);
        // The card is awake with no star when the save is made, and gets its star only in the
        // action between. The 1 at the end can therefore not come from the save.
        Services.MagicCardService.ActiveOneCard(Match, star: 0);
        Services.Save();
        Player.AddProp(TableManager.Instance.Config.TbMagicCardList[Match].UpStarMaterial);
        CloseAndGoOn(() => cards.MagicCardUpStar(Match));
        Assert.Equal(1, Services.MagicCardService.ActiveCardList[Match]);
    }

    [Fact]
    public void What_each_skill_and_card_has_done_still_counts()
    {
        const int Blade = 1001, Match = 101;
        EnterChapter(1);
        Services.StatisticsService.StatisticDamage(Blade, 40);
        Services.StatisticsService.CountCard(Match, 2);
        Services.Save();
        CloseAndGoOn();
        // A lost entry is read as 0 here, so it shows as a difference from 40 or 2 and not as a
        // missing key.
        Assert.Equal((40, 2), (Services.StatisticsService.CountSkills().GetValueOrDefault(Blade), Services.StatisticsService.DamageOfCards.GetValueOrDefault(Match)));
    }

    [Fact]
    public void A_chest_that_nobody_has_opened_and_the_ways_on_are_still_there()
    {
        var place = new Vector2(3, 2);
        EnterChapter(1);
        // The chest stands at (3, 2) and the ways on at (-3, -2), so a chest put back in their
        // place would be noticed.
        var chest = Services.MapService.OpenMapTriggerByName("chest", resetPosition: true, place)!;
        string[] ways = ["waypost", "gate", "home"];
        foreach (var way in ways)
            Services.MapService.OpenMapTriggerByName(way, resetPosition: true, -place);
        Services.Save();
        CloseAndGoOn();
        Assert.All(ways, static way => Assert.True(Services.MapService.GetMapTrigger(way)!.Node.Active));
        // The chest is looked up again by name, so that the check is on what the resumed map holds
        // and not on the object from before.
        chest = Services.MapService.GetMapTrigger("chest")!;
        Assert.Equal((true, place), (chest.Node.Active, chest.Node.Position.AsVector2()));
        // This opens the chest. Once that is saved too, the chest must be found inactive, while
        // the unopened one above came back active.
        GameEventMgr.Instance.Send(BattleEvent.OnSceneTiggerFeedBack, chest, 1);
        Services.Save();
        CloseAndGoOn();
        Assert.False(Services.MapService.GetMapTrigger("chest")!.Node.Active);
    }

    /// <summary>Otherwise that would bring him back for nothing.</summary>
    [Fact]
    public void Who_lay_there_is_asked_again_whether_he_gets_up()
    {
        Player.AddProp(PropDefine.ReviveCoin, 1);
        EnterChapter(1);
        // A share of 2 is more than all his health, so he is dead when the game is closed, and the
        // window must ask him again after going on.
        Services.HeroService.CostHpPercent(2);
        Host.Step();
        CloseAndGoOn();
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeHeroDieView>() is { Visible: true }, 5));
        Host.StepSeconds(1);
        UIManager.Instance.GetWindow<LandscapeHeroDieView>()!.Node.FindDeep("m_btn_reviveCoin")!.Get<Button>()!.Click();
        Host.StepSeconds(2);
        // The coin has been paid by now. Closing once more shows that he stays alive without being
        // asked a second time.
        CloseAndGoOn();
        Assert.True(Services.HeroService.IsLive);
    }

    /// <summary>They came for nothing: his next level wakes one of his own.</summary>
    [Fact]
    public void Cards_out_of_his_sleeve_are_awake_again()
    {
        const int Sleeve = 2003023, Match = 101, Own = 103;
        Player.MagicCardModule.UnLockMagicCard(Match, 3);
        Player.MagicCardModule.UnLockMagicCard(Own, 0);
        EnterChapter(1);
        Host.StepSeconds(2);
        Services.HeroService.Use(Sleeve);
        CloseAndGoOn();
        // His own card 103 is not among those awake, though it is unlocked; that leaves it for the
        // level below. Sorting the pairs makes the check independent of the order in the
        // dictionary.
        Assert.Equal([(Match, 3), (201, 0)], Services.MagicCardService.ActiveCardList.Select(static card => (card.Key, card.Value)).Order());
        Services.HeroService.LevelUp();
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeMagicCardGroupView>() is not null, 3));
    }

    [Fact]
    public void Experience_that_lay_there_is_his()
    {
        const int LargeCrystal = 1005003;
        EnterChapter(1);
        Host.StepSeconds(1);
        GameBattleManager.Instance.CreateItem(Services.HeroService.HeroPosition + new Vector2(6, 0), LargeCrystal);
        Services.Save();
        CloseAndGoOn();
        // A single point is added. Level 2 follows from it only if the crystal's experience has
        // been credited to him on going on.
        Services.HeroService.IncreaseExp(1);
        Assert.True(Host.StepUntil(static () => Services.HeroService.Level == 2, 1));
    }

    /// <summary>Gear that he has taken since then is in his bag, and not there a second time. Nor is a box that has given him gold.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Gear_and_boxes_that_lay_there_still_do(bool isTaken)
    {
        const int Gear = 4000021, LuckyBox = 1005031, MoneyBox = 1005032;
        EnterChapter(1);
        Host.StepSeconds(1);
        foreach (var thing in new[] { Gear, LuckyBox, MoneyBox })
            GameBattleManager.Instance.CreateItem(Services.HeroService.HeroPosition + new Vector2(6, 0), thing);
        Services.Save();
        var piece = Lying(Gear).Single();
        // Both things are taken after the save, so the save still has them lying there, and only
        // what he has received since can tell that they are gone.
        if (isTaken)
            Array.ForEach([piece, Lying(MoneyBox).Single()], GameBattleManager.Instance.Take);
        // Reenter is called without the two seconds of CloseAndGoOn, so the things are counted as
        // soon as he is back.
        Reenter();
        Assert.Single(Lying(LuckyBox));
        Assert.Equal(isTaken ? 0 : 1, Lying(MoneyBox).Count);
        // Comparing the ID of the piece, not just the kind of gear, shows that the very same piece
        // lies there again and not a new one.
        Assert.Equal(isTaken ? [] : [piece.equpmentGet!.ID], Lying(Gear).Select(static item => item.equpmentGet!.ID));

        // Collects the items from the cache first and then keeps those with the wanted id; the
        // list is empty if none lies there.
        static List<ItemComponent> Lying(int id)
        {
            var (items, found) = (GameBattleManager.Instance.EcsCache.ItemCache, new List<ItemComponent>());
            foreach (var item in items.All)
                found.Add(items.Get(item));
            return found.FindAll(item => item.id == id);
        }
    }

    [Fact]
    public void A_level_out_of_his_bag_is_his()
    {
        const int CribSheet = 2003013;
        EnterChapter(1);
        Host.StepSeconds(2);
        for (var level = 2; level <= 3; level++)
        {
            Services.HeroService.Use(CribSheet);
            Assert.True(Host.StepUntil(() => Services.HeroService.Level == level, 1));
            TakeSkills();
        }
        CloseAndGoOn();
        // He goes on from level 1 and earns the levels again: one point brings level 2, and level
        // 3 follows without another point once the skills for level 2 are taken.
        Services.HeroService.IncreaseExp(1);
        Assert.True(Host.StepUntil(static () => Services.HeroService.Level == 2, 1));
        TakeSkills();
        Assert.True(Host.StepUntil(static () => Services.HeroService.Level == 3, 1));
    }

    [Fact]
    public void What_he_defends_does_not_suffer_from_his_own_wounds()
    {
        Player.StartDefenceBattle();
        Enter();
        Host.StepSeconds(2);
        Services.HeroService.CostHpPercent(0.6f);
        Services.Save();
        CloseAndGoOn();
        // The wound of 0.6 would leave a share of 0.4 if it were carried over to what he defends;
        // it must be full instead.
        Assert.Equal(1, Services.HeroService.HeroHpPorgress);
    }

    /// <summary>
    /// The two seconds give the resumed fight time to set itself up before anything is checked. An
    /// action passed in goes on to Reenter; null means that nothing happens in between.
    /// </summary>
    private void CloseAndGoOn(Action? meanwhile = null)
    {
        Reenter(meanwhile);
        Host.StepSeconds(2);
    }
}
