/*
 * Plays the first area chapter and compares what the main battle view shows with the services
 * behind it, then uses its buttons, keys, mouse and map places as a player would. The constructor
 * begins the fight with AutoBattle on, and Dispose turns it off again. Most tests change state
 * through Services, events or Visit, step the Host and then read nodes of View by name. Visit
 * brings a map place near the hero and moves him there, but the caller has to step until it takes
 * effect.
 */
using System.Numerics;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Hosts;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.Battle;

/// <summary>The display over a real fight tells the truth, and the places of the map act on it.</summary>
public sealed class DisplayTests : FieldFixture
{
    /// <summary>
    /// AutoBattle is set before Begin, so the fight starts with it. Tests that need the hero to be
    /// left alone turn it off themselves.
    /// </summary>
    public DisplayTests()
    {
        GameBattleManager.AutoBattle = true;
        Begin(WarType.AreaChapter, 1, 101);
    }

    private static GameBattleManager Battle => GameBattleManager.Instance;

    /// <summary>
    /// Looked up anew at each use, and throws if the battle window is not open.
    /// </summary>
    private static Node View => UIManager.Instance.GetWindow<LandscapeMainBattleView>()!.Node;

    [Fact]
    public void Every_counter_agrees_with_its_service_at_any_moment()
    {
        // Until what he wears has raised his health, which is shown whole from the start.
        var whole = Read("m_text_hp_barPrgress");
        Host.StepSeconds(1.1);
        // The text read at the very start must already equal the maximum reached after 1.1
        // seconds.
        var most = MathF.Round(Services.HeroService.HeroAttributes.GetValue(AttrType.MAX_HP));
        Assert.Equal($"{most}/{most}", whole);
        Host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.Space));
        // Compared after each single frame, so a label that lags one frame behind its service
        // fails.
        for (var frame = 0; frame < 40 * 48; frame++)
        {
            Host.Step();
            var (hero, counts) = (Services.HeroService, Services.StatisticsService);
            // Health below zero is shown as 0, and both numbers are rounded: 87.6 of 120 reads
            // "88/120".
            Assert.Equal(
                ($"{counts.MonsterKills}", $"{counts.Coin}", $"Lv. {hero.Level}",
                    $"{MathF.Round(MathF.Max(0, hero.HeroAttributes.GetValue(AttrType.HP)))}/{MathF.Round(hero.HeroAttributes.GetValue(AttrType.MAX_HP))}"),
                (Read("m_text_count"), Read("m_text_coin"), Read("m_text_Level"), Read("m_text_hp_barPrgress")));
        }
        // Without kills the comparisons above would pass on counters that hardly move.
        Assert.True(Services.StatisticsService.MonsterKills > 10);
        // Single throws unless exactly one task needs more than one step. With 12 kills of 50,
        // some label in the panel must contain "(12/50)".
        var goal = Services.TaskService.TaskList.Single(static task => task.ProgressTarget > 1).ProgressTarget;
        Assert.Contains(View.FindDeep("m_btn_task_panel")!.GetAll<Label>(), label => label.Text.Contains($"({Services.StatisticsService.MonsterKills}/{goal})"));
    }

    /// <summary>Their levels wake cards, so that no skill is there that it could raise.</summary>
    [Fact]
    public void The_lucky_wheel_teaches_those_who_carry_cards()
    {
        // Wakes a card first, so that the wheel has to find a skill for a hero who carries cards.
        Services.MagicCardService.ActiveOneCard([101], star: 0);
        GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.RewardSkill);
        Assert.True(Host.StepUntil(static () => Services.SkillGroupService.Store.Count > 0, 5));
    }

    [Fact]
    public void The_mouse_aims_through_news_and_hints()
    {
        GameDataManager.ShowDropItemGetMessageTip("News");
        Host.StepSeconds(0.5);
        var hint = View.FindDeep("m_rect_guideTip")!;
        // Switched on by hand, so that the hint surely covers the place where the mouse presses.
        hint.Active = true;
        foreach (var words in new[] { UIManager.Instance.HighTipLayer!.FindDeep("m_tf_BG")!, hint })
        {
            Host.Scene.Input.Feed(new InputEvent(InputKind.PointerDown, Pointer.Mouse, ((Panel)words).MiddleOnScreen()));
            Host.Step();
            // The name in the message tells which of the two layers swallowed the press.
            Assert.True(MobileJoystick.IsHeld(MobileJoystick.AimStick), words.Name);
            Host.Scene.Input.Feed(new InputEvent(InputKind.PointerUp, Pointer.Mouse));
            Host.Step();
        }
    }

    [Fact]
    public void The_mouse_aims_and_the_keys_walk_on()
    {
        Host.StepSeconds(1); // until he has landed
        var (input, hero) = (Host.Scene.Input, Services.HeroService);
        var (middle, strikes) = (Host.ScreenSize / 2, 0);
        // Counts casts made by the player's own input and leaves out automatic ones.
        SkillBehaviour.InputEvent += (_, isAuto) => strikes += isAuto ? 0 : 1;
        // The monster stands to the left and the mouse presses to the right of the middle, so
        // aiming at the nearest enemy would turn him the wrong way.
        Battle.CreateMonster(hero.HeroPosition - new Vector2(3, 0), 1101, null);
        input.Feed(new InputEvent(InputKind.PointerDown, Pointer.Mouse, middle + new Vector2(middle.X / 2, 0)));
        Host.StepSeconds(0.1);
        Assert.True(hero.HeroDirection.X > 0.9f && strikes > 0, $"{hero.HeroDirection}, {strikes} strikes");
        // A walks to the left while the mouse still aims to the right, which keeps direction of
        // walk and direction of aim apart.
        input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.A));
        Host.StepSeconds(0.1);
        // Past whoever is nearest, also on the way.
        Assert.True(hero.LockedDirection.X > 0.9f, $"{hero.LockedDirection}");
        Assert.True(hero.HeroAttributes.GetValue<Vector2>(AttrType.JOYSTK_DIRECTION).X < 0, "He would jump towards whom he runs from.");
        var from = hero.HeroPosition.X;
        // The mouse lets go while A is still held, so he must keep walking.
        input.Feed(new InputEvent(InputKind.PointerUp, Pointer.Mouse, middle));
        Host.Step();
        Assert.True(hero.IsMoving);
        Host.StepSeconds(0.2);
        Assert.True(hero.HeroPosition.X < from);
        // Where the stick was, the mouse aims too.
        input.Feed(new InputEvent(InputKind.KeyUp, Key: Key.A));
        // Half of the middle lies on the lower side of both axes, and the aim must be negative in
        // both. With A released he aims without walking.
        input.Feed(new InputEvent(InputKind.PointerDown, Pointer.Mouse, middle / 2));
        Host.StepSeconds(0.1);
        Assert.True(hero.HeroDirection is { X: < -0.5f, Y: < -0.2f } && !hero.IsMoving, $"{hero.HeroDirection}");
        // Over himself it aims nowhere.
        Battle.CreateMonster(hero.HeroPosition + new Vector2(0.9f, 0), 1101, null);
        // The button is still down, so this drags the aim to a tenth of half the screen's height
        // from the middle. That is too near to give a direction, and the monster 0.9 to the right
        // must be aimed at instead.
        input.Feed(new InputEvent(InputKind.PointerMove, Pointer.Mouse, middle + new Vector2(0, middle.Y / 10)));
        Host.StepSeconds(0.1);
        Assert.True(hero.LockedDirection.X > 0.5f, $"{hero.LockedDirection}");
    }

    [Fact]
    public void The_mouse_walks_from_the_goals_too_and_takes_the_stick_back_from_the_keys()
    {
        var (input, hero, goals) = (Host.Scene.Input, Services.HeroService, (Panel)View.FindDeep("m_btn_task_panel")!);
        var corner = ((Panel)View.FindDeep("Stick")!).MiddleOnScreen();
        // The panel of goals has to be there before it can be pressed.
        Assert.True(Host.StepUntil(() => goals.Active, 6));
        Host.StepSeconds(0.5);
        Assert.True(Walks(goals.MiddleOnScreen()));
        // Walks has released the mouse, so he stands still, and the press on the goals must not
        // have paused the fight.
        Assert.Equal((false, true), (hero.IsMoving, GameState.IsRunning));
        // W takes over the walking for a moment; after 3.1 seconds without keys the mouse must be
        // able to use the stick's corner again.
        input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.W));
        Host.StepSeconds(0.1);
        input.Feed(new InputEvent(InputKind.KeyUp, Key: Key.W));
        Host.StepSeconds(3.1);
        Assert.True(Walks(corner));

        // Presses, drags 60 and then 90 to the right, and notes whether he walks while the button
        // is held. It releases the mouse before returning, so calls can follow one another.
        bool Walks(Vector2 from)
        {
            input.Feed(new InputEvent(InputKind.PointerDown, Pointer.Mouse, from));
            Host.Step();
            input.Feed(new InputEvent(InputKind.PointerMove, Pointer.Mouse, from + new Vector2(60, 0)));
            input.Feed(new InputEvent(InputKind.PointerMove, Pointer.Mouse, from + new Vector2(90, 0)));
            Host.StepSeconds(0.1);
            var isMoving = hero.IsMoving;
            input.Feed(new InputEvent(InputKind.PointerUp, Pointer.Mouse, from + new Vector2(90, 0)));
            Host.StepSeconds(0.1);
            return isMoving;
        }
    }

    [Fact]
    public void Skills_that_are_left_to_themselves_find_an_enemy_also_where_he_stands()
    {
        // The constructor has switched it on; it goes off first so that the click on the button is
        // what lets the skills cast.
        GameBattleManager.AutoBattle = false;
        var casts = 0;
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnHeroActiveSkillCast, () => casts++);
        View.FindDeep("m_btn_Auto")!.Get<Button>()!.Click();
        Assert.True(Host.StepUntil(() => casts > 0, 10));
    }

    [Fact]
    public void A_chest_gives_a_skill_and_four_crystals_let_the_level_go_on()
    {
        var (map, learned) = (Services.MapService, Services.SkillGroupService.LearnTimes);
        Host.StepSeconds(1); // until he has landed
        Visit("chest");
        // IsAlone clears the monsters on each check and returns true, so the condition really
        // waits for the learned skill.
        Assert.True(Host.StepUntil(() => IsAlone() && Services.SkillGroupService.LearnTimes > learned, 6));
        Host.StepUntil(static () => GameState.IsRunning, 2);
        // A rest, in which nobody comes.
        map.Director.Jump(50.1);
        // This procedure holds the level's time until the crystals have been visited.
        EventMgr.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Teleport);
        var before = map.Director.Time;
        for (var crystal = 1; crystal <= 4; crystal++)
        {
            // Checked before each visit, so the time must stand still after none, one, two and
            // three crystals.
            Assert.Equal(before, map.Director.Time);
            Visit($"crystal{crystal}");
            Host.StepUntil(() => map.GetMapTrigger($"crystal{crystal}")!.GetCurrTriggerCount() == 1, 6);
        }
        Host.StepSeconds(0.5);
        // After the fourth crystal the level's time has to move again.
        Assert.True(map.Director.Time > before);
    }

    /// <summary>
    /// A piece of gear and the text key of the gain that its card must name.
    /// </summary>
    [Theory]
    [InlineData(3001001, "攻击力")]
    [InlineData(3001015, "生命")]
    [InlineData(3001021, "攻击力")]
    public void What_lies_at_his_feet_tells_what_it_gives_and_then_leaves_only_the_hand(int gear, string gain)
    {
        // Picking up is left to the hand here, so the automatic play must not interfere.
        GameBattleManager.AutoBattle = false;
        var (card, hand) = (View.FindDeep("m_go_dropRewardContent")!, View.FindDeep("m_btn_handGetItem")!);
        GameEventMgr.Instance.Send(BattleEvent.BattleHandDropItem, 1, new ItemComponent { id = 4000021, equpmentGet = new EquipmentGetParam(gear, 1, PropQuality.Green) }, true);
        Host.StepSeconds(1);
        // Hidden labels are left out, so the gain has to be on view and not merely present in the
        // card.
        Assert.Contains(LocalizationMgr.Instance.GetText(gain), card.GetAll<Label>(includeHidden: false).Select(static label => label.Text));
        Host.StepSeconds(5);
        // Six seconds after the find the card has closed, but the button to take the thing
        // remains.
        Assert.Equal((false, true), (card.Active, hand.Active));
    }

    [Fact]
    public void What_lies_at_his_feet_is_worth_what_the_bag_will_say()
    {
        const int Vest = 3001015;
        GameBattleManager.AutoBattle = false;
        GameEventMgr.Instance.Send(BattleEvent.BattleHandDropItem, 1, new ItemComponent { id = 4000021, equpmentGet = new EquipmentGetParam(Vest, 1, PropQuality.Green) }, true);
        Host.StepSeconds(1);
        // Both sides use the same gear, level and quality, so the card and the helper must agree
        // on its health.
        Assert.Equal($"{EquipmentHelper.GetOneAttribute(Vest, 1, PropQuality.Green).HP}", Read("m_text_dropRewardattr1"));
    }

    [Fact]
    public void A_bottle_in_the_bag_heals_him_once_until_the_next_may_be_opened()
    {
        const int Bottle = 2003001;
        Host.StepSeconds(1);
        var (hero, slot) = (Services.HeroService.HeroAttributes, View.FindDeep("m_btn_ItemSlot1")!);
        Assert.False(slot.Active);
        GameDataManager.Instance.AddProp(Bottle, 2);
        // No frame is stepped after AddProp, so slot and count must follow at once.
        Assert.Equal(("2", true), (Read("m_text_ItemSlot1Count"), slot.Active));
        // A fifth of his health leaves room to tell one bottle from two.
        hero.SetValue(AttrType.HP, hero.GetValue(AttrType.MAX_HP) * 0.2f);
        for (var press = 0; press < 2; press++)
        {
            slot.Get<Button>()!.Click();
            Host.Step(3);
        }
        // From 0.2 to about 0.6 is a gain of 0.4. A second bottle would bring him to about 1, well
        // outside the tolerance of 0.1.
        Assert.Equal(0.6f, hero.GetValue(AttrType.HP) / hero.GetValue(AttrType.MAX_HP), 0.1f);
        Assert.Equal(1, GameDataManager.Instance.EquipmentAndBagModule.EquipmentPropDic[Bottle]);
    }

    /// <summary>While the first one rests, its button has the fourth.</summary>
    [Fact]
    public void A_double_press_uses_one_of_four_things()
    {
        // One of each, so the sum starts at 4 and must be 3 after both presses.
        int[] things = [2003001, 2003002, 2003006, 2003010];
        foreach (var thing in things)
            GameDataManager.Instance.AddProp(thing, 1);
        for (var press = 0; press < 2; press++)
        {
            Host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.X));
            // Three frames down and three up make two separate presses in quick succession.
            Host.Step(3);
            Host.Scene.Input.Feed(new InputEvent(InputKind.KeyUp, Key: Key.X));
            Host.Step(3);
        }
        Assert.Equal(3, things.Sum(GameDataManager.Instance.GetPropCount));
    }

    /// <summary>
    /// At full health the first thing must stay in the bag, while the second is used up all the
    /// same.
    /// </summary>
    [Theory]
    [InlineData(2003001, 1)]
    [InlineData(2003002, 0)]
    public void Who_lacks_nothing_keeps_what_only_heals(int thing, int left)
    {
        GameDataManager.Instance.AddProp(thing, 1);
        Host.StepSeconds(1);
        var hero = Services.HeroService.HeroAttributes;
        // Filled up after the first second, so that nothing is missing when the slot is clicked.
        hero.SetValue(AttrType.HP, hero.GetValue(AttrType.MAX_HP));
        View.FindDeep("m_btn_ItemSlot1")!.Get<Button>()!.Click();
        Assert.Equal(left, GameDataManager.Instance.GetPropCount(thing));
    }

    [Fact]
    public void A_bottle_is_not_opened_for_who_has_just_fallen()
    {
        const int Bottle = 2003001;
        GameDataManager.Instance.AddProp(Bottle, 1);
        Host.StepSeconds(1);
        Services.HeroService.HeroAttributes.SetValue(AttrType.HP, 0f);
        // A few frames let the fall be noticed before the click comes.
        Host.Step(6);
        View.FindDeep("m_btn_ItemSlot1")!.Get<Button>()!.Click();
        Assert.Equal(1, GameDataManager.Instance.GetPropCount(Bottle));
    }

    [Fact]
    public void A_double_click_pays_the_merchant_for_other_things_once()
    {
        // Enough coins for both refreshes, so the count is not held back by the price.
        GameDataManager.Instance.AddProp(PropDefine.BattleCoin, 500);
        var shop = Open<LandscapeBattleShopView>();
        Host.StepSeconds(1);
        // Two taps in a row must count as one refresh; a second later the next tap counts again.
        Tap(PlaceOf(shop, "m_btn_refresh"), times: 2);
        Assert.Equal(1, Services.BattleShopService.RefreshCount);
        Host.StepSeconds(1);
        Tap(PlaceOf(shop, "m_btn_refresh"));
        Assert.Equal(2, Services.BattleShopService.RefreshCount);
    }

    [Fact]
    public void Whoever_lets_the_dog_dig_finds_ten_coins_in_a_cage_once()
    {
        var map = Services.MapService;
        // A hit would break the lock's opening.
        Services.HeroService.HeroAttributes.SetValue(AttrType.GOD_LOVE, true);
        Host.StepSeconds(2);
        Visit("digger");
        Assert.True(Host.StepUntil(static () => View.FindDeep("m_go_UIChat")!.Active, 2));
        // The second click falls on an offer that has already been accepted and must not start
        // another dig.
        for (var answer = 0; answer < 2; answer++)
            View.FindDeep("m_btn_UIChatOk")!.Get<Button>()!.Click();
        Assert.False(View.FindDeep("m_go_UIChat")!.Active);
        Host.StepSeconds(1);
        var cage = map.GetMapTrigger("cage")!;
        // He is brought to the cage twice and taken away in between, so that the second visit is a
        // new arrival. The first waits for a count of 1, the second for up to 6 seconds for a
        // count of 2.
        for (var visit = 0; visit < 2; visit++)
        {
            Services.HeroService.TeleportHero(cage.Node.Position);
            Host.StepUntil(() => cage.GetCurrTriggerCount() > visit, 6);
            Services.HeroService.TeleportHero(new Vector3(8, 0, 0));
            Host.StepSeconds(1);
        }
        // The bag holds ten for each coin, those still on the ground count one. Six picked up and
        // four lying there give 60 / 10 + 4 = 10.
        var coins = GameDataManager.Instance.GetPropCount((int)PropDefine.BattleCoin) / 10;
        foreach (var entity in Battle.EcsCache.ItemCache.All)
            coins += Battle.EcsCache.ItemCache.Get(entity) is { id: 4000041, isAbsorb: false } ? 1 : 0;
        Assert.Equal(10, coins);
    }

    [Fact]
    public void A_pact_is_signed_once()
    {
        Host.StepSeconds(2);
        Visit("pact");
        Assert.True(Host.StepUntil(static () => View.FindDeep("m_btn_Chat")!.Active, 2));
        View.FindDeep("m_btn_Chat")!.Get<Button>()!.Click();
        // Signing stops the fight at once, and it must go on by itself within three seconds.
        Assert.False(GameState.IsRunning);
        Assert.True(Host.StepUntil(static () => GameState.IsRunning, 3));
        // Other skills may be in the store, but exactly one of the contract type.
        Assert.Single(Services.SkillGroupService.Store, static unit => unit.Config().Type == SkillGroupType.CONTRACT);
        Host.StepSeconds(1);
        Assert.False(View.FindDeep("m_btn_Chat")!.Active);
    }

    /// <summary>
    /// A place and the button that closes the window it opens.
    /// </summary>
    [Theory]
    [InlineData("wheel", "m_btn_close2")]
    [InlineData("merchant", "m_btn_close")]
    public void The_fight_waits_while_somebody_has_an_offer(string place, string way)
    {
        GameBattleManager.AutoBattle = false;
        Host.StepSeconds(2);
        Visit(place);
        Assert.True(Host.StepUntil(static () => View.FindDeep("m_btn_Chat")!.Active, 2));
        View.FindDeep("m_btn_Chat")!.Get<Button>()!.Click();
        Host.StepSeconds(1);
        Assert.False(GameState.IsRunning);
        // The last visible window in the list is taken as the one that the offer has opened.
        UIManager.Instance.GetAllWindowList().Last(static window => window.Visible).Node.FindDeep(way)!.Get<Button>()!.Click();
        Host.StepSeconds(1);
        Assert.True(GameState.IsRunning);
    }

    [Fact]
    public void A_merchant_who_has_gone_neither_speaks_nor_sells()
    {
        Host.StepSeconds(2);
        Visit("merchant");
        Assert.True(Host.StepUntil(static () => View.FindDeep("m_btn_Chat")!.Active, 2));
        Services.MapService.HideMapTriggerByNames(["merchant"]);
        // No frame passes after the place is hidden, so the button and the speech must vanish at
        // once.
        Assert.Equal((false, false), (View.FindDeep("m_btn_Chat")!.Active, View.FindDeep("m_go_Chat")!.Active));
    }

    [Fact]
    public void A_gift_is_given_once_and_does_not_send_the_boss_away()
    {
        Host.StepSeconds(2);
        Visit("gifts");
        Assert.True(Host.StepUntil(static () => View.FindDeep("m_btn_Chat")!.Active, 2));
        View.FindDeep("m_btn_Chat")!.Get<Button>()!.Click();
        // The boss comes while the gift is being chosen, so closing the gift must return to the
        // boss and not to an earlier procedure.
        GameEventMgr.Instance.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Boss);
        Host.StepSeconds(1);
        var before = Services.StatisticsService.RewardItems.Count;
        var gift = UIManager.Instance.GetWindow<LandscapeLevelRewardView>()!.Node.FindDeep("m_btn_select")!.Get<Button>()!;
        // Two clicks without a frame between them may give just one reward.
        gift.Click();
        gift.Click();
        Host.StepSeconds(2);
        Assert.Null(UIManager.Instance.GetWindow<LandscapeLevelRewardView>());
        Assert.Equal((before + 1, GameProcedureDefine.Boss), (Services.StatisticsService.RewardItems.Count, UIManager.Instance.GetWindow<LandscapeMainBattleView>()!.Procedure));
    }

    [Fact]
    public void The_clock_runs_on_while_a_boss_holds_the_level_and_stands_in_a_pause()
    {
        Host.StepSeconds(2);
        var start = Services.StatisticsService.SurvivalTime;
        GameEventMgr.Instance.Send(BattleEvent.ChangeProcedure, GameProcedureDefine.Boss);
        Host.StepSeconds(10);
        GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.Pause);
        Host.StepSeconds(5);
        // Ten seconds with the boss count and five in the pause do not. A clock that ran through
        // both would stand near start + 15, one that the boss stopped near start.
        Assert.InRange(Services.StatisticsService.SurvivalTime, start + 9, start + 11);
        Assert.Equal(GameUITool.FormatTimeSimple(Services.StatisticsService.SurvivalTime), View.FindDeep("m_text_time")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Only_rare_finds_near_the_hero_have_names_and_in_a_heap_the_best_one_comes_first()
    {
        Host.StepSeconds(1);
        var hero = Services.HeroService.HeroPosition;
        // Three finds share the hero's place and a red one lies 8 away, so a single name must
        // show: the red one of the heap.
        Drop(1, PropQuality.White, hero);
        Drop(2, PropQuality.Blue, hero);
        Drop(3, PropQuality.Red, hero);
        Drop(4, PropQuality.Red, hero + new Vector2(8, 0));
        Host.Step();
        Assert.Equal([UIComonFun.QualityToColor((int)PropQuality.Red)], Names());
        // With the red find gone, the blue one beneath it gets its name, and the white one still
        // has none.
        EventMgr.Send(BattleEvent.BattleRemoveDropItem, -3, default(ItemComponent), false);
        Assert.Equal([UIComonFun.QualityToColor((int)PropQuality.Blue)], Names());

        // The find is sent under the negated number, which is why -3 above removes the third one.
        static void Drop(int number, PropQuality quality, Vector2 place)
        {
            const int Find = 1005025, Blade = 3001005;
            EventMgr.Send(BattleEvent.BattleDropItem, -number, new ItemComponent { id = Find, equpmentGet = new GameConfig.Struct.EquipmentGetParam(Blade, 1, quality) }, place);
        }

        // Returns the colours of the labels in sight, as the colour tells the quality.
        static Colour[] Names() =>
            [.. View.FindDeep("m_rect_Names")!.GetAll<Label>().Where(static label => label.Node.IsActiveInTree).Select(static label => label.Colour)];
    }

    /// <summary>
    /// A gate leads on to the next fight in chapter 7 but to the lobby in chapter 40, while the way
    /// home leads to the lobby.
    /// </summary>
    [Theory]
    [InlineData("gate", 7, GameEnterDefine.Battle)]
    [InlineData("gate", 40, GameEnterDefine.Lobby)]
    [InlineData("home", 7, GameEnterDefine.Lobby)]
    public void Whoever_finds_a_way_out_of_the_stage_has_won_once(string place, int chapter, GameEnterDefine goal)
    {
        // Gathers each change of scene, so the comparison with a single goal also fails if the win
        // is reported twice.
        var left = new List<GameEnterDefine>();
        EventMgr.AddEventListener(GameEnterEvent.OnChangeEnter, left.Add);
        Services.OutSideAttributeInfo.EchoInfo = Services.OutSideAttributeInfo.EchoInfo with { Index = chapter };
        Host.StepSeconds(1);
        Visit(place);
        // The game may be closed before it is dark.
        Assert.True(Host.StepUntil(static () => GameState.IsOver, 3));
        Host.Step(2);
        // Checked two frames after the end, long before the change of scene has run its course.
        Assert.True(AttributeBridgeManager.HasEndedBattle);
        Host.StepSeconds(3);
        // The end of an area is no place to hurry on from.
        if (chapter == 40)
            UIManager.Instance.GetWindow<LandscapeRewardNormalView>()!.Node.FindDeep("m_btn_back")!.Get<Button>()!.Click();
        Assert.Equal([goal], left);
        Assert.Equal(goal == GameEnterDefine.Battle ? 11 : 1, AttributeBridgeManager.Instance.curIndex);
    }

    [Fact]
    public void What_drifts_out_of_view_comes_back_on_the_other_side()
    {
        Host.StepSeconds(1);
        var (leaf, view) = (Battle.theEcsWorld.NewEntity(), Services.CameraService);
        Battle.EcsCache.CameraClampCache.Add(leaf);
        // Two view widths to the right of the camera, and the leaf must turn up one and a half to
        // the left with its height unchanged.
        Battle.EcsCache.TransformCache.Add(leaf).position = view.CameraPosition + new Vector2(2 * view.CameraSize.X, 1);
        Host.Step();
        Assert.Equal(new Vector2(-1.5f * view.CameraSize.X, 1), Battle.PlaceOf(leaf) - view.CameraPosition);
    }

    [Fact]
    public void A_level_wakes_a_carried_card_instead_of_bringing_a_skill()
    {
        // The single carried card takes the first level, so the second one must bring a skill.
        GameDataManager.Instance.MagicCardModule.UnLockMagicCard(101, 0);
        var learned = Services.SkillGroupService.LearnTimes;
        Services.HeroService.LevelUp();
        Assert.True(Host.StepUntil(static () => Services.MagicCardService.ActiveCardList.ContainsKey(101), 3));
        Host.StepSeconds(1);
        // The card wakes without a window that would stop the fight.
        Assert.True(GameState.IsRunning);
        Assert.Equal(learned, Services.SkillGroupService.LearnTimes);
        Services.HeroService.LevelUp();
        Assert.True(Host.StepUntil(() => Services.SkillGroupService.LearnTimes > learned, 3));
    }

    [Fact]
    public void Who_wakes_his_cards_by_hand_learns_once_each_of_them_has_its_level()
    {
        var cards = GameDataManager.Instance.MagicCardModule;
        cards.UnLockMagicCard(101, 0);
        // From now on a level does not wake the card by itself but leaves a point to spend.
        cards.SetAutoShow(true);
        var learned = Services.SkillGroupService.LearnTimes;
        Services.HeroService.LevelUp();
        Host.StepSeconds(1);
        // The first level goes to the sleeping card, so nothing is learned yet and a point is
        // left.
        Assert.Equal((learned, true), (Services.SkillGroupService.LearnTimes, Services.MagicCardService.PointsLeft > 0));
        // Card 101 has its level waiting already, so this one must bring a skill although the card
        // was never woken.
        Services.HeroService.LevelUp();
        Assert.True(Host.StepUntil(() => Services.SkillGroupService.LearnTimes > learned, 3));
    }

    /// <summary>
    /// AutoBattle is static and would otherwise stay on for tests that run later.
    /// </summary>
    public override void Dispose()
    {
        GameBattleManager.AutoBattle = false;
        base.Dispose();
    }

    private static GameEventMgr EventMgr => GameEventMgr.Instance;

    /// <summary>
    /// Throws if the node or its label is missing, so a renamed label fails loudly.
    /// </summary>
    private static string Read(string label) => View.FindDeep(label)!.Get<Label>()!.Text;

    /// <summary>Sends everybody away who could hit him, and so keep him from opening something.</summary>
    private static bool IsAlone()
    {
        foreach (var monster in Battle.EcsCache.MonsterCache.All)
            Services.MonsterService.RemoveMonster(monster);
        // The constant true lets it stand before another condition in StepUntil, where it is run
        // again at each check.
        return true;
    }

    /// <summary>A place appears a few steps away, and the hero goes there.</summary>
    private void Visit(string place)
    {
        // The side is chosen by where he stands: from x = 0 he goes to 4, from 4 to -4. Visits in
        // a row therefore make him leave one place and arrive at another.
        var there = Services.HeroService.HeroPosition.X > 0 ? new Vector2(-4, 0) : new Vector2(4, 0);
        Services.MapService.OpenMapTriggerByName(place, resetPosition: true, there);
        // The place gets a second to appear before he is put on it.
        Host.StepSeconds(1);
        Services.HeroService.TeleportHero(new Vector3(there, 0));
    }
}
