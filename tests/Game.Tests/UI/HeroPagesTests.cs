/*
 * Drives the windows around a hero (wings, pets, bag, skins, talents, skills and cards) in a
 * running scene and holds what they show against the player's data. A test usually calls Enter
 * with a saved player, gives or takes props, opens a window, clicks buttons by node name, and then
 * reads a module, a label or a mark. The player is a singleton that windows and tests share, so a
 * change made through a module has to appear in an open window and the other way round. Host has
 * to be stepped between an action and its check wherever the window needs frames or seconds to
 * react.
 */
using System.Numerics;
using GameConfig;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.UI;

/// <summary>What makes a hero stronger, done through the windows: each thing is paid once, and what it says is what the player gets.</summary>
public sealed class HeroPagesTests : UIFixture
{
    /// <summary>
    /// The price of stars for wings and pets in these tests. The first wings cost 20 of it, as the
    /// test below shows: 25 given, 5 left.
    /// </summary>
    private const int Points = (int)PropDefine.EndlessKey;

    /// <summary>
    /// xUnit builds the class anew for each test and C# runs the base constructor first, so the
    /// content is loaded after the fixture is up and before any test body begins.
    /// </summary>
    public HeroPagesTests()
    {
        GameStart.LoadContent();
    }

    private static GameDataManager Player => GameDataManager.Instance;

    /// <summary>
    /// The first press comes with an empty purse and must change nothing. The second comes with 25,
    /// which pays for the star and leaves 5. The tuple then checks the purse, the wings worn and
    /// the WingID that goes into the battle attributes in one go.
    /// </summary>
    [Fact]
    public void Wings_are_bought_put_on_and_taken_into_battle()
    {
        Enter(SavedPlayers.New);
        var window = Open<LandscapeWingView>();
        // Removes whatever the saved player brings along, so that the rest can be foretold: 0 + 25
        // - 20 = 5.
        Player.CostProp(Points, Player.GetPropCount(Points));
        Press(window, "m_btn_Unlock");
        Assert.Empty(Player.WingModule.Stars);
        Assert.False(IsInReach());
        Player.AddProp(Points, 25);
        // The mark has to follow the purse while the window stays open, and gets a tenth of a
        // second to do so.
        Host.StepSeconds(0.1);
        Assert.True(IsInReach());
        Press(window, "m_btn_Unlock");
        Press(window, "m_btn_Equip");
        Assert.Equal((5, 1, 1), (Player.GetPropCount(Points), Player.WingModule.Current, AttributeBridgeManager.Instance.GetNewAllOutSideAttributeInfo().WingID));
        Press(window, "m_btn_UnEquip");
        Assert.Equal(0, Player.WingModule.Current);

        // The mark stands for a price that can be paid. A button without such a node throws here,
        // so a renamed node fails the test instead of reading as unmarked.
        bool IsInReach() => ButtonOf(window, "m_btn_Unlock").Node.Find("redot")!.Active;
    }

    /// <summary>
    /// Health is read before and after the pet is equipped, in a bag that stays open throughout.
    /// Only a difference between the two texts is asked for, not a certain amount.
    /// </summary>
    [Fact]
    public void The_bag_says_what_a_pet_brings_as_soon_as_he_comes_along()
    {
        const int Toast = 1;
        Enter(SavedPlayers.Middle);
        Player.AddProp(Points, 20);
        // The star is paid for before the first reading, so that the change in health comes from
        // taking the pet along and not from owning him.
        Player.PetModule.RequestStarUp(Toast);
        var bag = Open<LandscapeEquipmentView>();
        var alone = Health();
        Player.PetModule.RequestEquipPet(true, Toast, 1);
        Assert.NotEqual(alone, Health());

        string Health()
        {
            // Both readings come after the same second of waiting, so neither catches a label that
            // is still to be updated.
            Host.StepSeconds(1);
            return bag.Node.FindDeep("m_text_HPTxt")!.Get<Label>()!.Text;
        }
    }

    /// <summary>
    /// Low gets level 3 in the table and must then stand before High. Images with other sprites are
    /// filtered out, so the test looks at the order of these two alone, and a sprite shown twice
    /// would fail it.
    /// </summary>
    [Fact]
    public void Gems_lie_in_the_bag_by_their_levels()
    {
        const int Low = 6001001, High = 6002001;
        Enter(SavedPlayers.New);
        Player.AddProp(Low, 1);
        Player.AddProp(High, 1);
        Change(nameof(Tables.TbEquipGem), static rows => rows.First(static row => (int)row["ID"]! == Low)["Level"] = 3);
        var window = Open<LandscapeEquipmentView>();
        // The query below takes visible images only, so the page with the gems has to be open
        // first.
        window.Node.FindDeep("m_toggle_Gem")!.Get<Toggle>()!.IsOn = true;
        Host.StepSeconds(0.2);
        Sprite?[] gems = [IconMgr.Instance.Equip.Get(Low), IconMgr.Instance.Equip.Get(High)];
        Assert.Equal(gems, window.Node.GetAll<Image>(includeHidden: false).Select(static image => image.Sprite).Where(gems.Contains));
    }

    /// <summary>
    /// The figure of wing 1 is changed in the table, and the bag has to wear the changed one. A bag
    /// with a figure name of its own would still show another and fail.
    /// </summary>
    [Fact]
    public void Wings_look_the_same_wherever_they_are_worn()
    {
        Enter(SavedPlayers.New);
        // Several rows may share a WingId; the last of those for wing 1 is the one that is
        // changed.
        Change(nameof(Tables.TbWing), static rows => rows.Last(static row => (int)row["WingId"]! == 1)["Spine"] = "Dove");
        Player.AddProp(Points, 20);
        Player.WingModule.RequestStarUp(1);
        Player.WingModule.RequestEquipWing(true, 1, 1);
        var worn = VexaResourcesLoader.Load<FigureData>("ArtRaw/Skeleton/Wing/Dove/Dove_SkeletonData.figure");
        Assert.Contains(Open<LandscapeEquipmentView>().Node.GetAll<Figure>(), figure => figure.Data == worn);
    }

    /// <summary>
    /// Leaves the player with the price of one star and no other gold, so of the two buttons only
    /// the one for the star may wear a mark.
    /// </summary>
    [Fact]
    public void A_star_that_can_be_paid_is_marked_before_the_level_has_come_to_its_end()
    {
        Enter(SavedPlayers.New);
        // The gold goes before the price of the star is given; the other way round, any gold
        // within that price would be taken away again.
        Player.CostProp((int)PropDefine.GoldCoin, Player.GetPropCount((int)PropDefine.GoldCoin));
        Player.AddProp(HeroModule.GetUpgradeStarCost(Player.HeroModule.GetCurrentHeroInfo().ID, 1));
        var window = Open<LandscapeHeroView>();
        Assert.Equal((true, false), (IsMarked("m_btn_upgrade_star"), IsMarked("m_btn_upgrade_level")));

        bool IsMarked(string button) => ButtonOf(window, button).Node.Find("redot")!.Active;
    }

    /// <summary>
    /// The lobby lies open beneath the page, as it would in the game. The test keeps the page
    /// object and asks it whether it has been destroyed by the press.
    /// </summary>
    [Fact]
    public void Nobody_is_sent_off_his_page_to_a_shop_that_is_closed()
    {
        Enter(SavedPlayers.New);
        Open<LandscapeMainLobbyView>();
        var page = Open<LandscapeHeroView>();
        Press(page, "Diamonds");
        Assert.False(page.IsDestroyed);
    }

    /// <summary>
    /// A bow is shown to a hero who can't use it: the hint to wear something first stays hidden,
    /// and the press on equip answers with the name of the one who can.
    /// </summary>
    [Fact]
    public void A_weapon_for_somebody_else_says_who_that_is()
    {
        const int Bow = 3001007;
        Enter(SavedPlayers.New);
        var uid = Player.EquipmentAndBagModule.AddEquipment(new EquipmentGetParam(Bow, 1, PropQuality.Blue), ChangeReason.Normal);
        var window = Open<LandscapeEquipmentInfoView>();
        window.ShowInfo(new ShowPropInfo(ShowPropType.Equipment) { ParamInt1 = uid });
        Assert.False(window.Node.FindDeep("m_go_WearFirst")!.Active);
        Press(window, "m_btn_Equipt");
        // Searches the visible labels of the whole scene, so it doesn't matter which layer shows
        // the message. The words are compared in English, with the name as the tables give it.
        Assert.Contains("Only Kit can use that", Host.Scene.Roots.SelectMany(static root => root.GetAll<Label>(includeHidden: false)).Select(static label => label.Text));
    }

    /// <summary>
    /// The words are right only while no loose piece lies in the bag, so the plate is put on at
    /// once: AddEquipment returns the uid that WearEquipment takes.
    /// </summary>
    [Fact]
    public void An_empty_bag_says_that_all_is_worn()
    {
        const int Plate = 3001014;
        Enter(SavedPlayers.New);
        var bag = Player.EquipmentAndBagModule;
        bag.WearEquipment(bag.AddEquipment(new EquipmentGetParam(Plate, 1, PropQuality.Red), ChangeReason.Normal), BackpackType.Clothes);
        Assert.Equal("You're wearing all that you have.", Open<LandscapeEquipmentView>().Node.FindDeep("m_text_Empty")!.Get<Label>()!.Text);
    }

    /// <summary>
    /// Both cases tap the same empty slot for clothes. Only the plate that lies unworn in the bag
    /// makes the difference between having nothing for it and having something to wear first.
    /// </summary>
    [Theory]
    [InlineData(false, "Nothing here yet. Bring something home from an adventure!")]
    [InlineData(true, "Wear something in this slot first")]
    public void An_empty_place_asks_only_for_what_the_player_has(bool hasOne, string words)
    {
        const int Plate = 3001014;
        Enter(SavedPlayers.New);
        var bag = Player.EquipmentAndBagModule;
        if (hasOne)
            bag.AddEquipment(new EquipmentGetParam(Plate, 1, PropQuality.Red), ChangeReason.Normal);
        bag.TakeOffEquipment(BackpackType.Clothes, false);
        // Takes the second child of the left slots as the one for clothes; another order of slots
        // in the layout would break the test here.
        var clothes = Open<LandscapeEquipmentView>().Node.FindDeep("m_go_LeftSlots")!.Children[1];
        clothes.FindDeep("m_btn_Frame")!.Get<Button>()!.Click();
        Host.Step();
        Assert.Contains(words, Host.Scene.Roots.SelectMany(static root => root.GetAll<Label>(includeHidden: false)).Select(static label => label.Text));
    }

    /// <summary>
    /// The wings are worn before the first reading, so their share is already in it, and the flash
    /// has to name the share of the plate alone.
    /// </summary>
    [Fact]
    public void The_power_that_flashes_is_what_the_new_piece_brings()
    {
        const int Plate = 3001014, Wings = 2;
        Enter(SavedPlayers.New);
        // Opened before anything changes, so that it is there to show the change when the plate is
        // put on.
        var flash = Open<LandscapeFightValueChangeView>();
        Player.AddProp(Points, 100);
        Player.WingModule.RequestStarUp(Wings);
        Player.WingModule.RequestEquipWing(true, Wings, 1);
        Host.Step(3);
        var before = Power();
        var bag = Player.EquipmentAndBagModule;
        bag.WearEquipment(bag.AddEquipment(new EquipmentGetParam(Plate, 1, PropQuality.Red), ChangeReason.Normal), BackpackType.Clothes);
        Host.StepSeconds(1);
        // The "<" closes the number: a gain of 50 is looked for as "+50<", which "+500<" would not
        // satisfy.
        Assert.Contains($"+{Power() - before}<", flash.Node.FindDeep("m_text_FightValue")!.Get<Label>()!.Text, StringComparison.Ordinal);

        // Calculates before it reads FightValue, so the result doesn't hang on whether the game
        // has already done so since the last change.
        static int Power()
        {
            AttributeBridgeManager.Instance.CalculateAttribute(AttributeBridgeManager.Instance.GetAttributeInfo());
            return AttributeBridgeManager.Instance.FightValue;
        }
    }

    /// <summary>Some languages have a long word for it.</summary>
    [Fact]
    public void The_power_that_flashes_covers_no_task()
    {
        Enter(SavedPlayers.Middle);
        var task = (Panel)Open<LandscapeMainLobbyView>().Node.FindDeep("m_text_TaskInfo1")!;
        var flash = Open<LandscapeFightValueChangeView>();
        // Calls the flash directly with numbers of its own, so no equipment is needed to make it
        // appear.
        flash.ShowValue(2546, 50);
        Host.StepSeconds(1);
        var power = (Panel)flash.Node.FindDeep("m_text_FightValue")!;
        // An edge is the middle plus or minus half the width. A task at 300 that is 160 wide ends
        // at 380, and a flash at 500 that is 200 wide begins at 400, which would pass.
        Assert.True(task.MiddleOnScreen().X + (task.Size.X / 2) <= power.MiddleOnScreen().X - (power.Size.X / 2));
    }

    /// <summary>Healing has no icon of its own.</summary>
    [Fact]
    public void What_a_skin_brings_does_not_keep_the_icon_of_the_skin_before()
    {
        const int StarKnight = 1012, MoonlitRobe = 1002;
        Enter(SavedPlayers.Middle);
        var window = Open<LandscapeHeroSkinView>();
        // The arguments run from left to right, so the robe is chosen second, in the same window.
        // Had it kept the icon of the first, both calls would return the same sprite.
        Assert.NotEqual(IconOf(StarKnight), IconOf(MoonlitRobe));

        Sprite? IconOf(int skin)
        {
            window.ChangeCurrSelect(skin);
            return window.Node.FindDeep("m_go_Attributes")!.FindDeep("m_img_Icon")!.Get<Image>()!.Shown;
        }
    }

    /// <summary>As when an update no longer sells what he wears.</summary>
    [Fact]
    public void The_wardrobe_opens_also_for_a_skin_that_no_hero_has_any_more()
    {
        // Swordsman is the ID of a hero, Novice and Baker are those of skins. That two of them are
        // the same number means nothing.
        const int Swordsman = 1001, Novice = 1001, Baker = 1011;
        Enter(SavedPlayers.Middle);
        Player.HeroModule.UnLockSkin(Baker);
        Player.HeroModule.ChoiceSkin(Swordsman, Baker);
        // Comes after the choice, so he already wears the Baker when the group gets Novice in its
        // second place.
        TableManager.Instance.Config.TbHeroInfo[Swordsman].SkinGroup[1] = Novice;
        var window = Open<LandscapeHeroSkinView>();
        window.ChangeCurrSelect(Novice);
        Press(window, "m_btn_UserSkin");
        Assert.Equal(Novice, Player.HeroModule.GetCurrentHeroInfo().CurrentSkinId);
    }

    /// <summary>It reaches a little beyond the first in a line.</summary>
    [Theory]
    [InlineData(nameof(LandscapeHeroSkinView), "m_go_select")]
    [InlineData(nameof(LandscapeWingView), "m_go_Select")]
    public void The_frame_round_what_is_chosen_is_whole(string page, string frame)
    {
        Enter(SavedPlayers.Middle);
        // The page is opened and found again by the name of its type, so one test serves both
        // windows. The names of their frames differ in a capital letter.
        Manager.ShowNamed(page);
        Host.StepSeconds(1);
        var list = (Panel)Manager.GetUIWindowByType(page)!.Node.GetAll<ListView>().First().Node;
        // The left edge of the list must not lie to the right of the frame's left edge, or the
        // list would cut the frame off.
        Assert.True(StartOf(list) <= StartOf((Panel)list.GetAll<Image>(includeHidden: false).First(image => image.Node.Name == frame).Node));

        static float StartOf(Panel panel) => panel.MiddleOnScreen().X - (panel.Size.X / 2);
    }

    /// <summary>
    /// Points and levels are noted once the point has been given, so exactly one point has to go
    /// and one level to come, whatever he had before.
    /// </summary>
    [Fact]
    public void A_draw_costs_a_point_and_raises_one_talent()
    {
        Enter(SavedPlayers.Middle);
        var window = Open<LandscapeTalentNewView>();
        Player.AddProp(PropDefine.TalentPoint, 1);
        var (points, levels) = (Player.GetPropCount((int)PropDefine.TalentPoint), Levels());
        Press(window, "m_btn_extra_level_up");
        // Its neighbours rest while the lights still run.
        Host.StepSeconds(1);
        Tap(PlaceOf(window, "m_btn_AboutBtn"));
        Assert.Null(Manager.GetWindow<LandscapeCommonTipsView>());
        // Long enough for the lights to run out, since the result is compared only after the draw
        // has ended.
        Host.StepSeconds(5);
        Assert.Equal((points - 1, levels + 1), (Player.GetPropCount((int)PropDefine.TalentPoint), Levels()));

        // Takes the sum over the extra talents, because chance decides which of them rises.
        static int Levels() => Player.TalentNewModule.GetExtraTalent().Sum(static talent => talent.Level);
    }

    /// <summary>
    /// Twelve taps, 0.4 seconds apart, go in rounds of three: one draws, one skips, and one falls
    /// while the result is still shown. That makes 12 / 3 = 4 points.
    /// </summary>
    [Fact]
    public void Taps_at_one_place_draw_and_skip_in_turn()
    {
        Enter(SavedPlayers.Middle);
        Player.AddProp(PropDefine.TalentPoint, 20);
        var window = Open<LandscapeTalentNewView>();
        Host.StepSeconds(1);
        var points = Player.GetPropCount((int)PropDefine.TalentPoint);
        Tap(PlaceOf(window, "m_btn_extra_level_up"), times: 12, pause: 0.4);
        // At every third the lights still say which talent it was.
        Assert.Equal(points - 4, Player.GetPropCount((int)PropDefine.TalentPoint));
    }

    [Fact]
    public void Whoever_has_all_talents_is_not_sent_for_more_levels()
    {
        Enter(SavedPlayers.Rich);
        // Ends only because each call brings him nearer to the full talents; a player who ran out
        // of what they cost would keep the test here for ever.
        while (!Player.TalentNewModule.IsBaseTalentFull)
            Player.TalentNewModule.UpgradeBaseTalentLevel();
        Assert.Equal("Max", Open<LandscapeTalentNewView>().Node.FindDeep("m_text_level_up_times")!.Get<Label>()!.Text);
    }

    /// <summary>
    /// Somebody who taps quickly for levels must not buy a star by accident when the limit is
    /// reached. Tapping goes on at one place, while the meaning of that place changes from level to
    /// star.
    /// </summary>
    [Fact]
    public void Taps_for_levels_pay_for_no_star()
    {
        const int Finn = 1001, Manuals = 4002001;
        Enter(SavedPlayers.Middle);
        // More than enough of everything, so that the limit of the level ends the loop below, and
        // a star that isn't bought isn't missing for want of a price.
        Player.AddProp([new((int)PropDefine.GoldCoin, 100_000), new(Manuals, 1000), new((int)PropDefine.HeroStar, 100)]);
        var (window, hero) = (Open<LandscapeHeroUpgradeLevelView>(), Player.HeroModule.GetHeroInfo(Finn)!);
        window.Display(Finn);
        Host.StepSeconds(0.5);
        // The place is taken once and kept. Later taps have to land where the finger already was,
        // even after another window has opened there.
        var (place, star) = (PlaceOf(window, "m_btn_ok"), hero.HeroStar);
        while (!HeroModule.CheckLimitLevel(hero))
            TapOn();
        // Two taps beyond the limit, still in the rhythm of the ones before, may neither raise the
        // star nor close the window.
        TapOn(2);
        Assert.Equal((star, false), (hero.HeroStar, window.IsDestroyed));
        Host.StepSeconds(1);
        // After a second of rest the tap counts as meant and opens the window for stars. The next
        // one follows too soon and must not buy yet.
        TapOn();
        Assert.NotNull(Manager.GetWindow<LandscapeHeroUpgradeStarView>());
        TapOn();
        Assert.Equal(star, hero.HeroStar);

        // One star is meant, not all that follow.
        Host.StepSeconds(1);
        // Of four quick taps only one may buy.
        TapOn(4);
        Assert.Equal(star + 1, hero.HeroStar);

        void TapOn(int times = 1) => Tap(place, times, pause: 0.4);
    }

    /// <summary>
    /// The second tap comes 0.35 seconds after the first, on a button that may by then mean taking
    /// off. Wings 1 must still be worn.
    /// </summary>
    [Fact]
    public void A_slow_double_tap_puts_wings_on_and_leaves_them_on()
    {
        Enter(SavedPlayers.Middle);
        Player.AddProp((int)PropDefine.EndlessKey, 100);
        ((ICompanions)Player.WingModule).RequestStarUp(1);
        var window = Open<LandscapeWingView>();
        Host.StepSeconds(1);
        Tap(PlaceOf(window, "m_btn_Equip"), times: 2, pause: 0.35);
        Assert.Equal(1, Player.WingModule.Current);
    }

    /// <summary>
    /// The listener is there before the press and collects what is sent. Comparing the whole list
    /// means that a second event would fail as well as a wrong one.
    /// </summary>
    [Fact]
    public void Without_points_the_way_to_more_is_offered()
    {
        Enter(SavedPlayers.Middle);
        var window = Open<LandscapeTalentNewView>();
        Player.CostProp((int)PropDefine.TalentPoint, Player.GetPropCount((int)PropDefine.TalentPoint));
        var asked = new List<CenterWeigetType>();
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.ChangeLobyWidget, (place, _) => asked.Add(place));
        Press(window, "m_btn_extra_level_up");
        Press(Manager.GetWindow<LandscapeCommonOkCancelView>()!, "m_btn_Confirm");
        Assert.Equal([CenterWeigetType.Map], asked);
        Assert.Null(Manager.GetWindow<LandscapeTalentNewView>());
    }

    [Theory]
    [InlineData("m_btn_Cancel", 0)]
    [InlineData("m_btn_Confirm", 1)]
    public void Tickets_go_only_after_a_yes(string answer, int spent)
    {
        Enter(SavedPlayers.Middle);
        // One ticket is added before counting, so that there is at least one to spend whatever the
        // saved player has.
        Player.AddProp(PropDefine.SummonTicket, 1);
        var tickets = Player.GetPropCount((int)PropDefine.SummonTicket);
        Press(Open<LandscapeMagicCardShopView>(), "m_btn_Buy");
        Press(Manager.GetWindow<LandscapeCommonOkCancelView>()!, answer);
        Assert.Equal(tickets - spent, Player.GetPropCount((int)PropDefine.SummonTicket));
    }

    [Fact]
    public void Enter_puts_on_a_piece_that_is_not_worn_yet()
    {
        // The uid of a single piece that this saved player owns, not an ID from the tables like
        // the bow and the plate above.
        const int Shirt = 110;
        Enter(SavedPlayers.Middle);
        Open<LandscapeEquipmentInfoView>().ShowInfo(new ShowPropInfo(ShowPropType.Equipment) { ParamInt1 = Shirt });
        Host.StepSeconds(0.5);
        Host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.Enter));
        Host.Step();
        Assert.True(EquipmentHelper.EquipmentItemIsWear(Shirt));
    }

    /// <summary>
    /// Works in group 3, created just before, so the group has to hold card 101 and nothing else
    /// after joining, and nothing after leaving. The button for joining hides as long as the card
    /// is in.
    /// </summary>
    [Fact]
    public void A_card_joins_and_leaves_the_group_that_is_filled()
    {
        Enter(SavedPlayers.Middle);
        var cards = Player.MagicCardModule;
        cards.UnLockMagicCard(101, 0);
        cards.CreateMagicCardGroup(3);
        var window = Open<LandscapeMagicCardDescView>();
        window.SetId(101, join: true, group: 3);
        Press(window, "m_btn_JoinCardGroup");
        Assert.Equal([101], cards.Groups[3].group);
        Assert.False(ButtonOf(window, "m_btn_JoinCardGroup").IsShown);
        Press(window, "m_btn_RemoveCardGroup");
        Assert.Empty(cards.Groups[3].group);
    }

    /// <summary>
    /// Goes without Enter and without a window. Creating group 1 doesn't count as arranging, so 102
    /// still joins 101. Taking 101 out by hand does count, so 103 stays out and only 102 is left.
    /// </summary>
    [Fact]
    public void New_cards_fill_the_first_group_until_the_player_does_it_himself()
    {
        var cards = Player.MagicCardModule;
        cards.UnLockMagicCard(101, 0);
        // He has only looked.
        cards.CreateMagicCardGroup(1);
        cards.UnLockMagicCard(102, 0);
        Assert.Equal([101, 102], cards.CarriedCards);
        cards.RemoveByCardGroup(0, 101);
        cards.UnLockMagicCard(103, 0);
        Assert.Equal([102], cards.CarriedCards);
    }

    [Fact]
    public void A_slot_leads_to_all_skills_even_when_none_is_free()
    {
        Enter(SavedPlayers.Middle);
        var (window, hero) = (Open<LandscapeHeroView>(), Player.HeroModule.GetCurrentHeroInfo());
        // Makes sure that the slot is taken, for that is the case in question. The press then has
        // to open both the list of skills and, above it, the description of this one.
        Assert.True(hero.equipActiveSkills[1] > 0);
        Press(window, "m_btn_Skill");
        var (all, one) = (Manager.GetWindow<LandscapeHeroActiveSkill2View>()!, Manager.GetWindow<LandscapeHeroActiveSkillDescView>()!);
        Assert.True(one.SortingOrder > all.SortingOrder);
        one.Close();
        Press(all, "m_btn_Reset");
        // One skill is left after a reset, not none.
        Assert.Single(hero.activeSkillDic);
    }

    [Fact]
    public void A_slow_double_tap_on_a_skill_keeps_what_the_hero_has_learned()
    {
        Enter(SavedPlayers.Middle);
        var (window, hero) = (Open<LandscapeHeroView>(), Player.HeroModule.GetCurrentHeroInfo());
        // Copied into an array, because the dictionary itself would change together with what it
        // is compared to.
        var learned = hero.activeSkillDic.ToArray();
        Press(window, "m_btn_Skill");
        Host.StepSeconds(1);
        var button = (Panel)ButtonOf(Manager.GetWindow<LandscapeHeroActiveSkillDescView>()!, "m_btn_Equip").Node;
        // A button reaches half its size from its middle, so 0.4 of the width and 0.45 of the
        // height lie just inside a corner. The first tap empties the slot; the second, at the same
        // place, must not make him forget the skill.
        Tap(button.MiddleOnScreen() + button.Area.Size * new Vector2(0.4f, -0.45f), times: 2, pause: 0.35);
        Assert.Equal(0, hero.equipActiveSkills[1]);
        Assert.Equal(learned, hero.activeSkillDic.ToArray());
    }

    /// <summary>
    /// Compares the visible skill names of his own job with those under the last tag, which has to
    /// be another job, and then with his own again after SetId.
    /// </summary>
    [Fact]
    public void The_page_of_a_job_shows_its_skills_and_takes_back_its_points()
    {
        Enter(SavedPlayers.Middle);
        var (window, hero) = (Open<LandscapeSkillView>(), Player.HeroModule.GetCurrentHeroInfo());
        var own = Titles();
        Press(window, "m_btn_Tag");
        window.Node.FindDeep("m_go_Tags")!.Children[^1].GetBelow<Button>()!.Click();
        Host.StepSeconds(0.2);
        Assert.NotEqual(own, Titles());
        Assert.False(window.Node.FindDeep("m_go_TagList")!.Active);
        window.SetId(hero.ID);
        Host.StepSeconds(0.2);
        Assert.Equal(own, Titles());
        Press(window, "m_btn_Reset");
        Assert.Single(hero.activeSkillDic);

        string Titles() => string.Join(' ', window.Node.GetAll<Label>(includeHidden: false).Where(static label => label.Node.Name == "m_text_SkillName").Select(static label => label.Text));
    }

    private static void Enter(string player)
    {
        // The saved player has to be in place before InitData sets up the modules, so these two
        // calls can't change places.
        SavedPlayers.Enter(player, ServerTimeMgr.Instance.GetNowTime());
        Player.InitData();
    }

    /// <summary>
    /// Throws when there is no such node or no button on it, so a misspelt name ends the test at
    /// once.
    /// </summary>
    private static Button ButtonOf(UIWindow window, string name) => window.Node.FindDeep(name)!.Get<Button>()!;

    private void Press(UIWindow window, string name)
    {
        // Clicks the component itself, whatever lies over it on screen; tests that care about the
        // place use Tap. Two steps follow, so that what the click sets going in one frame can show
        // in the next.
        ButtonOf(window, name).Click();
        Host.Step();
        Host.Step();
    }
}
