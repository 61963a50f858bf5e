/*
 * Plays what happens between fights: rankings, gifts, tasks, the shop, purchases, the calendar and
 * the offers that open by themselves. The constructor logs in the middle player, so a test can
 * open its window at once, and the few that need somebody else enter or restart on their own.
 * Press clicks the first visible button of a name and lets a second pass, after which the test
 * compares props, modules or the windows that Manager knows. Purchases need a fixed order: PayMgr
 * is activated, a product is chosen, and Pay confirms it in the test store. Log lines gather in
 * one list until Dispose takes the listener off again.
 */
using System.Numerics;
using GameConfig;
using GameConfig.Enum;
using Newtonsoft.Json.Linq;
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Samples;
using MonthlyCardType = Vexa.Game.Player.MonthlyCardModule.MonthlyCardType;

namespace Vexa.Game.Tests.UI;

/// <summary>What a player does at home, through the windows: he takes, buys, draws, and is asked.</summary>
public sealed class HomeWindowsTests : UIFixture
{
    /// <summary>Rows of TbPopup; the card comes first.</summary>
    private const int RoyalCard = 2;
    private const int RateUs = 3;

    /// <summary>The product of 160 diamonds.</summary>
    private const int SmallestPack = 1002001;

    /// <summary>
    /// Like the plate, the ID of a kind of equipment in the tables. The uid of a single piece is
    /// what AddEquipment returns.
    /// </summary>
    private const int Sword = 3001005;
    private const int Plate = 3001014;
    private const int HeroStars = 4001999;

    /// <summary>
    /// Filled by Keep from the log, and read by the test of the monthly card to see that no
    /// exception was written on the way.
    /// </summary>
    private readonly List<string> report = [];

    public HomeWindowsTests()
    {
        // Listens before the content is loaded, so that what loading writes is kept too.
        EngineLog.Written += Keep;
        GameStart.LoadContent();
        // The saved player comes before InitData, since the modules are set up from what he has
        // saved.
        SavedPlayers.Enter(SavedPlayers.Middle, ServerTimeMgr.Instance.GetNowTime());
        GameDataManager.Instance.InitData();
    }

    private static GameDataManager Player => GameDataManager.Instance;

    /// <summary>
    /// The event is static and would otherwise hold on to this object and keep filling its list
    /// during later tests.
    /// </summary>
    public override void Dispose()
    {
        EngineLog.Written -= Keep;
        base.Dispose();
    }

    /// <summary>
    /// Saves a fight without a victory, then tries Escape and a tap near a corner. The very same
    /// window must still be there, and the fight must still be there to be resumed.
    /// </summary>
    [Fact]
    public void An_interrupted_fight_waits_for_an_answer()
    {
        new OutSideAttributeInfo { userData = [] }.Save();
        var window = Open<LandscapeResumeBattleView>();
        Host.StepSeconds(1);
        Host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.Escape));
        Host.Scene.Input.Feed(new InputEvent(InputKind.KeyUp, Key: Key.Escape));
        Tap(new Vector2(40, 40));
        Host.StepSeconds(1);
        Assert.Same(window, Manager.GetWindow<LandscapeResumeBattleView>());
        Assert.True(AttributeBridgeManager.TryResumeBattle());
    }

    /// <summary>
    /// Differs from the save in the test above only by Victory being set, which is what turns the
    /// title into the word for winning.
    /// </summary>
    [Fact]
    public void A_fight_that_was_won_is_not_called_unfinished()
    {
        new OutSideAttributeInfo { userData = [], Victory = new() }.Save();
        Assert.Equal(LocalizationMgr.Instance.GetText("胜利！"), Open<LandscapeResumeBattleView>().Node.FindDeep("m_text_Title")!.Get<Label>()!.Text);
    }

    /// <summary>Whoever had climbed one of them far found another one of that name at its first floor.</summary>
    [Theory]
    [InlineData(1, "无尽之塔")]
    [InlineData(2, "蛤蟆王之塔")]
    [InlineData(LandscapeEndlessChallengeView.ShopTower, "无尽试炼")]
    public void Each_tower_has_a_name_of_its_own(int tower, string name)
    {
        var window = Open<LandscapeEndlessChallengeView>();
        window.SetEndlessPageInfo(tower);
        // The name is a key for GetText, so what is shown and what is expected go through the same
        // language.
        Assert.Equal(LocalizationMgr.Instance.GetText(name), window.Node.FindDeep("m_text_Title")!.Get<Label>()!.Text);
    }

    /// <summary>The back end may be slow, and he in a fight by then.</summary>
    [Fact]
    public void Another_player_is_shown_only_to_somebody_who_still_looks_at_the_rankings()
    {
        const int Somebody = 7;
        // The record is handed in beforehand, so the same request can be answered both times.
        // Whether the rankings are open is the only difference between the two halves.
        Player.RankModule.OnOtherPlayerDt(Somebody, new());
        LandscapeOtherUserInfoView.Open(Somebody);
        Host.StepSeconds(1);
        Assert.Null(Manager.GetWindow<LandscapeOtherUserInfoView>());
        Open<LandscapeRankView>();
        LandscapeOtherUserInfoView.Open(Somebody);
        Assert.True(Host.StepUntil(static () => Manager.GetWindow<LandscapeOtherUserInfoView>() is not null, 1));
    }

    /// <summary>
    /// Starts from a record that is already known. Opening the rankings has to drop it, so the
    /// callback gets null and overwrites the variable; if it didn't run, the old record would stay
    /// and fail the test.
    /// </summary>
    [Fact]
    public void Whoever_looks_at_the_rankings_again_asks_anew_how_he_stands_there()
    {
        PlayerDescData? known = Player.RankModule.OnOtherPlayerDt(LoginManager.PlayerUid, new());
        Open<LandscapeRankView>();
        Player.RankModule.RequestOtherPlayerDt(LoginManager.PlayerUid, records => known = records);
        Assert.Null(known);
    }

    [Fact]
    public void The_sack_of_the_patrol_is_emptied_once()
    {
        var window = Open<LandscapePatrolView>();
        var gold = Player.GetPropCount((int)PropDefine.GoldCoin);
        Press(window, "m_btn_Receive");
        Assert.True(Player.GetPropCount((int)PropDefine.GoldCoin) > gold);
        // Read anew after the first press, so the second press is measured against the new sum and
        // has to add nothing.
        gold = Player.GetPropCount((int)PropDefine.GoldCoin);
        Assert.NotNull(Manager.GetWindow<LandscapePropRewardView>());
        Press(window, "m_btn_Receive");
        Assert.Equal(gold, Player.GetPropCount((int)PropDefine.GoldCoin));
    }

    /// <summary>
    /// Diamonds come twice and have to stay two cells: three cells with "x 50", not one with "x
    /// 100". Each gift comes with a new call to open the window, which the earlier ones have not
    /// left yet.
    /// </summary>
    [Fact]
    public void Gifts_that_come_while_others_are_shown_join_them()
    {
        foreach (var gift in new[] { PropDefine.Diamonds, PropDefine.GoldCoin, PropDefine.Diamonds })
        {
            Player.AddProp(gift, 50);
            Open<LandscapePropRewardView>();
            Host.StepSeconds(1);
        }
        var cells = Manager.GetWindow<LandscapePropRewardView>()!.Node.FindDeep("m_rect_GetItem")!.Children;
        // Cells that are switched off are left out, so spare ones in the layout don't count.
        Assert.Equal(["x 50", "x 50", "x 50"], cells.Where(static cell => cell.Active).Select(static cell => cell.FindDeep("m_text_Count")!.Get<Label>()!.Text));
    }

    [Fact]
    public void Hundreds_of_gains_do_not_come_one_by_one()
    {
        var bag = Player.EquipmentAndBagModule;
        FullBag.Fill(200);
        Open<LandscapePropRewardView>();
        // Ten seconds have to do for all of them. How many are expected is taken from the gains in
        // the bag's two caches, equipment and props, and not from the 200.
        Host.StepSeconds(10);
        var cells = Manager.GetWindow<LandscapePropRewardView>()!.Node.FindDeep("m_rect_GetItem")!.Children;
        Assert.Equal(bag.GetCacheEquipmentArr().Count + bag.GetCachePropInfoDic().Count, cells.Count(static cell => cell.Active));
    }

    /// <summary>
    /// The first 50 must pass without a word. After that he has some energy, so a whole Max on top
    /// goes over the limit however large Max is.
    /// </summary>
    [Fact]
    public void Who_gets_more_energy_than_he_can_hold_is_told()
    {
        Player.AddProp(PropDefine.Enegry, 50);
        Host.Step(2);
        Assert.Empty(Tips());
        Player.AddProp(PropDefine.Enegry, (int)Player.PlayerModule.Enegry.Max);
        Host.Step(2);
        Assert.Equal([LocalizationMgr.Instance.GetText("体力已满")], Tips());

        // One message may carry its text in more than one label, so repeats are dropped before
        // comparing.
        static string[] Tips() => [.. Manager.HighTipLayer!.GetAll<Label>(includeHidden: false).Select(static label => label.Text).Distinct()];
    }

    [Fact]
    public void Who_reads_that_he_is_weak_can_go_into_the_next_chapter_all_the_same()
    {
        List<GameEnterDefine> ways = [];
        GameEventMgr.Instance.AddEventListener(GameEnterEvent.OnChangeEnter, ways.Add);
        // Both are read before the press, because going in spends the energy. The last check takes
        // the price of that chapter from the table.
        var (energy, next) = (Player.PlayerModule.Enegry.Value, Player.AreaChapterModule.GetUnLockChapterId());
        Press(Open<RecommendPowerView>(), "m_btn_StillGo");
        Assert.Equal([GameEnterDefine.Battle], ways);
        Assert.Equal((WarType.AreaChapter, next), (AttributeBridgeManager.Instance.curType, AttributeBridgeManager.Instance.curIndex));
        Assert.Equal(energy - TableManager.Instance.Config.TbAreaChapter[next].Enegry, Player.PlayerModule.Enegry.Value);
    }

    /// <summary>
    /// Tries one task for each pair of CenterWidget and Navigate, as more of the same pair would
    /// only repeat the way. Besides the lobby, a window has to be open after each.
    /// </summary>
    [Fact]
    public void Every_task_leads_to_where_it_is_done()
    {
        Open<LandscapeMainLobbyView>();
        Host.StepSeconds(1);
        foreach (var task in TableManager.Instance.Config.TbTaskDetailInfo.DataList
            .Where(static task => task.NodeType != TaskNodeType.Enumeration && task.TaskType != TaskType.SignIn).DistinctBy(static task => (task.CenterWidget, task.Navigate)))
        {
            TaskHelper.TaskNavigate(task.ID);
            Host.Step(2);
            // Copied into an array, since closing the windows below changes the list they come
            // from. They are closed so that the next task can't pass with a window left over from
            // this one.
            var open = Manager.GetAllWindowList().Where(static window => window is not LandscapeMainLobbyView).ToArray();
            Assert.True(open.Length > 0, $"Task {task.ID} leads nowhere.");
            foreach (var window in open)
                window.Close();
        }
    }

    /// <summary>Newcomers have tasks before they have a patrol.</summary>
    [Fact]
    public void A_task_opens_no_closed_door()
    {
        const int EmptySack = 101;
        // Starts over without the middle player of the constructor, so the patrol is still locked.
        // The content has to be loaded again after that.
        Restart("en");
        GameStart.LoadAll();
        Open<LandscapeMainLobbyView>();
        Host.StepSeconds(1);
        TaskHelper.TaskNavigate(EmptySack);
        Host.Step(2);
        Assert.Null(Manager.GetWindow<LandscapePatrolView>());
        // The expected words come from the same manager that knows the lock, so a new text or
        // condition doesn't break the test.
        Assert.Contains(FunctionUnlockMgr.Instance.GetCantLockMsg(FunctionUnlockMgr.FunctionType.Patrol), Manager.HighTipLayer!.GetAll<Label>(includeHidden: false).Select(static label => label.Text));
    }

    /// <summary>
    /// Chapter 3 is set before the lobby opens and has to survive both clicks, on the start button
    /// and in the description, until it reaches the index that the battle reads.
    /// </summary>
    [Fact]
    public void Play_leads_to_the_chapter_that_was_chosen()
    {
        Player.PlayerModule.SetChapter(3);
        Open<LandscapeMainLobbyView>();
        Host.StepSeconds(1);
        Host.Scene.Find("m_btn_Start")!.Get<Button>()!.Click();
        Host.StepSeconds(1);
        Manager.GetWindow<LandscapeMapDescView>()!.Node.FindDeep("m_btn_m_enter_ok")!.Get<Button>()!.Click();
        Assert.Equal(3, AttributeBridgeManager.Instance.curIndex);
    }

    [Fact]
    public void Nothing_happens_at_an_area_that_has_no_chapters_yet()
    {
        // Leaves chapters in area 1 only, so the button for area 5 leads to an area without any.
        Change(nameof(Tables.TbAreaChapter), static rows =>
        {
            // ToArray comes first because Remove takes rows out of the very collection that is
            // being walked through.
            foreach (var row in rows.Where(static row => (int)row["Area"]! > 1).ToArray())
                row.Remove();
        });
        Press(Open<LandscapeWorldMapView>(), "m_btn_Area5Btn");
        Assert.Empty(Complaints());
    }

    [Fact]
    public void Chapters_can_be_chosen_whose_tasks_have_no_prizes()
    {
        // Each chapter gets an empty list instead of a missing one, and the window has to open
        // without a complaint.
        Change(nameof(Tables.TbChapterMain), static rows =>
        {
            foreach (var row in rows)
                row["TaskRewards"] = new JArray();
        });
        Open<LandscapeSelectChapterView>();
        Assert.Empty(Complaints());
    }

    /// <summary>
    /// He has no energy at all, so the way into battle can open only if this mode asks for none.
    /// </summary>
    [Fact]
    public void A_chapter_with_goals_asks_for_no_energy()
    {
        List<GameEnterDefine> ways = [];
        GameEventMgr.Instance.AddEventListener(GameEnterEvent.OnChangeEnter, ways.Add);
        Player.CostProp((int)PropDefine.Enegry, Player.GetPropCount((int)PropDefine.Enegry));
        // Set before the lobby opens, since Press finds visible buttons only and the one for the
        // task belongs to this mode.
        Player.DataFieldModule.SetDataField(DataFieldName.ChapterMode, 1);
        var lobby = Open<LandscapeMainLobbyView>();
        Host.StepSeconds(1);
        Press(lobby, "m_btn_Start_task");
        Press(Manager.GetWindow<LandscapeTaskChallengeStartView>()!, "m_btn_Start");
        Assert.Equal([GameEnterDefine.Battle], ways);
    }

    [Fact]
    public void Shaking_stays_off_in_the_settings_also_after_a_fight()
    {
        GameBattleManager.Instance.Vibration = false;
        // Releasing the battle is what happens to this singleton after a fight; the setting has to
        // outlast it.
        GameBattleManager.Instance.Release();
        Assert.False(Open<LandscapeSetupView>().Node.FindDeep("m_toggle_push")!.Get<Toggle>()!.IsOn);
    }

    [Fact]
    public void A_hand_points_where_it_is_told_until_it_is_hidden()
    {
        // Hides a hand before this test has shown one, so that case is covered as well.
        GameDataManager.HideGuideHand();
        Open<LandscapeMainLobbyView>();
        foreach (var place in (Vector3[])[new(10, 20, 0), new(-30, 5, 0)])
        {
            GameDataManager.ShowGuideHand(place);
            // Single also means that the second round uses the same hand again instead of adding
            // another. The name is compared by its beginning, which leaves room for a suffix.
            var hand = Assert.Single(Manager.MidTipLayer!.Children, static node => node.Name.StartsWith(nameof(LobbyGuideHanderWidget), StringComparison.Ordinal));
            Assert.Equal((place, true), (hand.Position, hand.Active));
            GameDataManager.HideGuideHand();
            Assert.False(hand.Active);
        }
    }

    /// <summary>
    /// Two boxes are clear of each other when their middles lie further apart than half the sum of
    /// their heights: 60 and 40 need more than 50. The message must also be visible, or a hidden
    /// one would pass.
    /// </summary>
    [Fact]
    public void A_message_never_covers_the_title_of_a_window()
    {
        var title = (Panel)Open<LandscapeMainTaskView>().Node.FindDeep("Title")!;
        GameDataManager.ShowMessageTip(MessageTip.GoldCoinLimit);
        Host.StepSeconds(1.5);
        var message = (Panel)Manager.HighTipLayer!.FindDeep("m_tf_BG")!;
        Assert.True(message.IsActiveInTree && MathF.Abs(message.MiddleOnScreen().Y - title.MiddleOnScreen().Y) > (message.Size.Y + title.Size.Y) / 2);
    }

    /// <summary>
    /// The second word replaces the first while that one is still open. Both callbacks count into
    /// the same variable, so two words and two taps together have to end in a single call.
    /// </summary>
    [Fact]
    public void A_word_about_something_goes_at_a_tap_and_calls_back_once()
    {
        var (lobby, calls) = (Open<LandscapeMainLobbyView>(), 0);
        lobby.ShowInfoBubble(default, (int)PropDefine.GoldCoin, () => calls++);
        lobby.ShowInfoBubble(default, "info", "title", () => calls++);
        var bubble = Assert.Single(Manager.HighTipLayer!.Children, static node => node.Name.StartsWith(nameof(InfoBubbleWidget), StringComparison.Ordinal));
        Assert.Equal("title", bubble.FindDeep("m_text_Title")!.Get<Label>()!.Text);
        var tap = bubble.FindDeep("m_btn_Mask")!.Get<Button>()!;
        tap.Click();
        tap.Click();
        Assert.Equal((1, false), (calls, bubble.Active));
    }

    [Fact]
    public void What_a_chest_holds_goes_at_a_tap_on_it()
    {
        Open<LandscapeMainLobbyView>().ShowInfoPropBubble(default, [new((int)PropDefine.GoldCoin, 1), new((int)PropDefine.Diamonds, 1)]);
        Host.StepSeconds(1);
        var bubble = Assert.Single(Manager.MidTipLayer!.Children, static node => node.Name.StartsWith(nameof(InfoPropBubbleWidget), StringComparison.Ordinal));
        Assert.True(bubble.Active);
        Tap(0, 0);
        Assert.False(bubble.Active);
    }

    /// <summary>
    /// Claiming gift 1 first leaves nothing to show, so the button starts hidden. The sword then
    /// brings a new gift, and no frame is stepped before the button has to be there.
    /// </summary>
    [Fact]
    public void A_gift_for_a_few_hours_shows_at_once()
    {
        Assert.True(Player.LimitedTimeGiftModule.ClaimReward(1));
        var lobby = Open<LandscapeMainLobbyView>();
        Host.StepSeconds(1);
        var gift = lobby.Node.FindDeep("m_btn_limitedTimeGift")!;
        Assert.False(gift.Active);
        Player.EquipmentAndBagModule.AddEquipmentProp(Sword, 1, PropQuality.Yellow, 1, ChangeReason.Normal);
        Assert.True(Player.LimitedTimeGiftModule.HasNews());
        Assert.True(gift.Active);
    }

    /// <summary>
    /// There are two gifts: the first has no choice of pieces, the second has four. The third piece
    /// is chosen, and then the first gift is claimed and goes, so the other one moves up a place.
    /// </summary>
    [Fact]
    public void A_piece_stays_chosen_when_the_gift_beside_it_has_gone()
    {
        Open<LandscapeMainLobbyView>();
        Player.EquipmentAndBagModule.AddEquipmentProp(Sword, 1, PropQuality.Yellow, 1, ChangeReason.Normal);
        Assert.True(Player.LimitedTimeGiftModule.HasNews());
        var gifts = Open<LimitedTimeGiftView>().Node.FindDeep("m_tf_ItemGroup")!.Children;
        Assert.Equal([false, true], gifts.Select(HasChoice));
        PiecesOf(gifts[1])[2].FindDeep("m_btn_ClickPanel")!.Get<Button>()!.Click();
        Assert.True(Player.LimitedTimeGiftModule.ClaimReward(1));
        Host.StepSeconds(1);
        // Looks for the gift by its choice and not by its old index 1, which it may have lost.
        Assert.Equal([false, false, true, false], PiecesOf(gifts.Single(HasChoice)).Select(static piece => piece.FindDeep("m_go_Selected")!.Active));

        static bool HasChoice(Node gift) => gift.FindDeep("m_tf_ItemGroup_pick")!.IsActiveInTree;
        static Node[] PiecesOf(Node gift) => [.. gift.FindDeep("m_tf_ItemGroup_pick")!.Children.Where(static piece => piece.Active)];
    }

    /// <summary>
    /// Three marks are set at once, but only the one on Hero may shine. After a look at that page
    /// the turn passes to Equipment, while Talent still waits.
    /// </summary>
    [Fact]
    public void One_step_shines_at_a_time_until_the_player_has_looked()
    {
        var lobby = Open<LandscapeMainLobbyView>();
        foreach (var step in new[] { RedotMgr.RedPathType.Hero, RedotMgr.RedPathType.EquipUp, RedotMgr.RedPathType.TalenBase })
            RedotMgr.Instance.SetRedNodeState(step, 1);
        Host.StepSeconds(1);
        Assert.Equal(["m_btn_Hero"], Shining());
        Press(lobby, "m_btn_Hero");
        Manager.GetWindow<LandscapeHeroView>()!.Close();
        Host.StepSeconds(1);
        Assert.Equal(["m_btn_Equipment"], Shining());

        string[] Shining() => [.. new[] { "m_btn_Hero", "m_btn_Equipment", "m_btn_Talent" }.Where(tab => lobby.Node.FindDeep(tab)!.Find("RedotRoot")!.Active)];
    }

    [Fact]
    public void Offers_wait_in_a_drawer_that_a_tap_on_the_street_or_Escape_shuts()
    {
        // The street has to be there for the tap further down; it is left again at the end.
        Player.LobbySceneModule.EnterLobbyScene();
        var lobby = Open<LandscapeMainLobbyView>();
        Host.StepSeconds(1);
        // The button sits in the closed drawer, so Press finds nothing visible and clicks nothing.
        // That is why no window may open here, while the same press works once the drawer is open.
        Press(lobby, "m_btn_monthlyCard");
        Assert.Null(Manager.GetWindow<LandscapeMonthlyCardView>());
        Press(lobby, "m_btn_Offers");
        Press(lobby, "m_btn_monthlyCard");
        Manager.GetWindow<LandscapeMonthlyCardView>()!.Close();
        Host.StepSeconds(1);
        var offers = lobby.Node.FindDeep("m_go_Offers")!;
        // Closing the window of the card must leave the drawer open, as he hasn't left it yet.
        Assert.True(offers.Active);
        Tap(200, -100);
        Assert.False(offers.Active);
        Press(lobby, "m_btn_Offers");
        Host.StepSeconds(1);
        Host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.Escape));
        Host.Step(2);
        Assert.False(offers.Active);
        Player.LobbySceneModule.LeaveLobbyScene();
    }

    [Fact]
    public void A_chest_takes_a_key_and_shows_its_find()
    {
        Player.AddProp(2001001, 3);
        var window = Open<LandscapeShopView>();
        // Counted after the three keys have been added, so both checks measure what is spent: one
        // key for the first draw, one more for the two quick taps.
        var (keys, opened) = (Player.GetPropCount(2001001), Player.DataFieldModule.GetDataField(DataFieldName.OpenChest));
        Press(window, "m_btn_Buy");
        Assert.Equal((keys - 1, opened + 1), (Player.GetPropCount(2001001), Player.DataFieldModule.GetDataField(DataFieldName.OpenChest)));
        var find = Manager.GetWindow<LandscapeDrawCardRewardView>()!;
        Assert.NotEqual("", find.Node.GetAll<Label>().First(static label => label.Node.Name == "m_text_Name").Text);

        // Two quick clicks are one draw.
        Tap(((Panel)find.Node.GetAll<Button>(includeHidden: false).Single(static button => button.Node.Name == "m_btn_Buy").Node).MiddleOnScreen(), times: 2, pause: 0.1);
        Host.StepSeconds(1);
        Assert.Equal(keys - 2, Player.GetPropCount(2001001));
    }

    [Fact]
    public void A_discount_can_have_a_tag_of_its_own()
    {
        const int Tag = 31;
        Change(nameof(Tables.TbShopDailyDiscount), static rows =>
        {
            // Every discount that the shop could draw gets the same tag, so the test holds
            // whichever one chance picks.
            foreach (var discount in rows.SelectMany(static row => row["DiscountWeight"]!))
                (discount["Discount"], discount["TagSource"]) = (0.5, Tag);
        });
        var shop = Open<LandscapeShopView>();
        shop.Navigate(NavigateType.ShopDailyShop);
        Host.StepSeconds(0.2);
        var tags = shop.Node.GetAll<Image>(includeHidden: false).Where(static image => image.Node.Name == "m_img_MoreTag").ToArray();
        // An empty list would pass the check that follows, so it is ruled out first.
        Assert.NotEmpty(tags);
        Assert.All(tags, static tag => Assert.Same(IconMgr.Instance.Shop.Get(Tag), tag.Sprite));
    }

    [Fact]
    public void The_bookmark_of_the_bestiary_goes_with_the_pages()
    {
        var book = Open<LandscapeMonsterCardView>();
        Press(book, "m_btn_RightBtn");
        string Read(string name) => book.Node.FindDeep(name)!.Get<Label>()!.Text;
        // Only the end has to agree, so the bookmark may have something in front of the title.
        Assert.EndsWith(Read("m_text_LeftTitle"), Read("m_text_CurrSelectTag"));
    }

    [Fact]
    public void Every_element_in_the_bestiary_has_a_sign() =>
        Assert.All(TableManager.Instance.Config.InMonsterCard.DataList.SelectMany(static card => card.Element.Concat(card.Weakness)).Distinct(),
            static element => Assert.NotNull(IconMgr.Instance.Common.Get(UIComonFun.GetEleIcon(element))));

    /// <summary>
    /// With 900 of each of three keys the counts are long, and each visible price still has to fit
    /// its label.
    /// </summary>
    [Fact]
    public void The_chests_have_room_for_the_keys_of_a_year()
    {
        Player.AddProp([2001001, 2001002, 2001003], [900, 900, 900]);
        var prices = Open<LandscapeShopView>().Node.GetAll<Label>(includeHidden: false).Where(static label => label.Node.Name == "m_text_CostCount").ToArray();
        Assert.NotEmpty(prices);
        Assert.All(prices, static price => Assert.True(price.Fits, price.Text));
    }

    [Theory]
    [InlineData(NavigateType.ShopDailyShop, "m_go_Daily", RedotMgr.RedPathType.DailyDiamond)]
    [InlineData(NavigateType.ShopGoldCoin, "m_rect_Gold", RedotMgr.RedPathType.DaiyCion)]
    public void Of_the_goods_only_the_gift_wears_a_mark(NavigateType place, string row, RedotMgr.RedPathType badge)
    {
        // Set before the shop opens, so the gift in that row has a reason to wear its mark.
        RedotMgr.Instance.SetRedNodeState(badge, 1);
        var window = Open<LandscapeShopView>();
        window.Navigate(place);
        Host.StepSeconds(0.5);
        var marks = window.Node.FindDeep(row)!.Children.Where(static card => card.Active)
            .Select(static card => card.GetAll<Image>(includeHidden: false).Count(static image => image.Sprite?.Name.EndsWith("badge", StringComparison.Ordinal) == true));
        // Only the first card may have a mark, and just one: four cards in a row have to give 1,
        // 0, 0, 0.
        Assert.Equal([1, .. Enumerable.Repeat(0, marks.Count() - 1)], marks);
    }

    [Fact]
    public void A_chest_that_is_here_for_a_few_days_takes_diamonds_and_shows_its_find()
    {
        var window = Open<LandscapeShopView>();
        // Makes the draw by hand and shows it in its widget, so the test doesn't depend on the
        // days on which such a chest is offered.
        var draws = new ActivityLimitCardDraw();
        draws.Init(1);
        window.WidgetOn<ShopActiveCardDrawWidget>(window.Node.Find("Page/Box/m_go_Draws/Content/m_go_Limited")!).Show(draws);
        var (diamonds, pieces) = (Player.GetPropCount((int)PropDefine.Diamonds), Player.EquipmentAndBagModule.EquipmentInfoDic.Count);
        Press(window, "m_btn_text_icon_prop");
        // The price comes from the draw's own settings, and one draw has to bring exactly one
        // piece.
        Assert.Equal((diamonds - draws.Config.GemPrize, pieces + 1), (Player.GetPropCount((int)PropDefine.Diamonds), Player.EquipmentAndBagModule.EquipmentInfoDic.Count));
        var find = Manager.GetWindow<LandscapeDrawCardRewardSimpleView>()!;
        Assert.NotEqual("", find.Node.GetAll<Label>().First(static label => label.Node.Name == "m_text_Name").Text);
        Press(find, "m_btn_Close");
        Assert.Null(Manager.GetWindow<LandscapeDrawCardRewardSimpleView>());
    }

    [Fact]
    public void A_package_for_beginners_is_sold_once()
    {
        PayMgr.Instance.Active();
        var window = Open<FirstChargePackageView>();
        Press(window, "m_btn_buy");
        Pay();
        Assert.Contains(Player.EquipmentAndBagModule.EquipmentInfoDic.Values, static piece => piece.ID == ShopModuleFirstCharge.Pyjamas.PropID && piece.Quality == PropQuality.Purple);
        // Searched for without Press, which skips buttons that can't be pressed, and such a button
        // is just what is expected here.
        var button = window.Node.GetAll<Button>().First(static button => button.Node.Name == "m_btn_buy");
        Assert.Equal((false, "Bought"), (button.Interactable, button.Get<ProductButton>()!.prizeText!.Text));
    }

    [Fact]
    public void A_pack_around_a_hero_brings_his_stars_and_shows_them()
    {
        PayMgr.Instance.Active();
        var window = Open<LandscapeShopView>();
        window.Navigate(NavigateType.HeroShop);
        var (stars, pack) = (Player.GetPropCount(HeroStars), TableManager.Instance.Config.TbShopHeroPack[1]);
        // Looks below the packs only, because the shop has other buttons of the same name and
        // Press would take the first one it sees.
        window.Node.FindDeep("m_rect_HeroPacks")!.GetAll<Button>().First(static button => button.Node.Name == "m_btn_Buy").Click();
        Host.StepSeconds(1);
        Pay();
        Assert.Equal(stars + pack.Props[0].Count, Player.GetPropCount(HeroStars));
        Assert.NotNull(Manager.GetWindow<LandscapePropRewardView>());
    }

    /// <summary>
    /// One offer stands at a time. Buying 1 brings 12 keys and makes room for 2; when an offer runs
    /// out, 3 follows.
    /// </summary>
    [Fact]
    public void A_pack_for_some_hours_is_followed_by_another_when_it_is_bought_or_over()
    {
        PayMgr.Instance.Active();
        // This is the list of the module itself, so it shows later changes, and writing to it
        // below changes what is on offer.
        var offers = Player.ShopModule.LimitPurcsagePackage.LimitPurchasePacakgeList;
        var window = Open<LandscapeShopView>();
        window.Navigate(NavigateType.LimitPurchasePackage);
        Assert.Equal([1], offers.Select(static offer => offer.ID));
        var keys = Player.GetPropCount(2001001);
        window.Node.FindDeep("m_go_Hours")!.GetAll<Button>().First(static button => button.Node.Name == "m_btn_Buy").Click();
        Host.StepSeconds(1);
        Pay();
        Assert.Equal((keys + 12, 2), (Player.GetPropCount(2001001), Assert.Single(offers).ID));
        // Puts an offer that ended a second ago in place of the current one, so nobody has to wait
        // for hours. It has ID 1 again, yet 3 comes next and not 2, which has had its turn.
        offers[0] = new() { ID = 1, OverTime = ServerTimeMgr.Instance.GetNowTime().AddSeconds(-1) };
        Host.StepSeconds(2);
        Assert.Equal(3, Assert.Single(offers).ID);
    }

    [Fact]
    public void A_raised_piece_is_only_broken_down_when_the_window_says_so()
    {
        var (bag, window) = (Player.EquipmentAndBagModule, Open<LandscapeEquipmentDisassembleView>());
        var piece = bag.AddEquipment(new(Plate, 12, PropQuality.Purple1), ChangeReason.Normal);
        window.Show(piece);
        // Goes through both ways twice, so the label has to follow each change and not only the
        // first. Degraded comes last, so that is what the button then does.
        foreach (var (way, words) in new[] { ("Disassemble", "分解"), ("Degraded", "退回等级"), ("Disassemble", "分解"), ("Degraded", "退回等级") })
        {
            window.Node.FindDeep($"m_toggle_{way}")!.Get<Toggle>()!.IsOn = true;
            Assert.Equal(LocalizationMgr.Instance.GetText(words), window.Node.FindDeep("m_text_ConfirmBtn")!.Get<Label>()!.Text);
        }
        Press(window, "m_btn_Confirm");
        // The piece must still be in the bag, or the lookup would throw, and it falls from level
        // 12 to 1.
        Assert.Equal(1, bag.EquipmentInfoDic[piece].Level);
    }

    /// <summary>
    /// After the purchase the card must be running. The first claim pays the daily amount from the
    /// table, and the second has to leave the sum as it is.
    /// </summary>
    [Fact]
    public void A_card_is_sold_through_the_store_and_pays_every_day()
    {
        PayMgr.Instance.Active();
        var window = Open<LandscapeMonthlyCardView>();
        Press(window, "m_btn_buy");
        Pay();
        Assert.False(Player.MonthlyCardModule.IsOverdue(MonthlyCardType.Norm));
        var diamonds = Player.GetPropCount((int)PropDefine.Diamonds);
        Press(window, "m_btn_claim");
        Assert.Equal(diamonds + TableManager.Instance.Config.TbMonthlyCard[(int)MonthlyCardType.Norm].MonthCardDaliyGem, Player.GetPropCount((int)PropDefine.Diamonds));
        Press(window, "m_btn_claim");
        Assert.Equal(diamonds + TableManager.Instance.Config.TbMonthlyCard[(int)MonthlyCardType.Norm].MonthCardDaliyGem, Player.GetPropCount((int)PropDefine.Diamonds));
        // The lines are joined instead of counted, so a failure shows the exceptions themselves.
        Assert.Equal("", string.Join("\n", report.Where(static line => line.Contains("Exception", StringComparison.Ordinal))));
    }

    [Fact]
    public void Offers_come_home_one_after_the_other()
    {
        var popups = PopupViewMgr.Instance;
        // Handed in before the card although it comes second, because the order of the rows
        // decides and not that of the calls.
        popups.AddViewToPoPuList(RateUs);
        popups.AddViewToPoPuList(RoyalCard);
        Host.StepSeconds(1);
        // Nothing may open until the trigger says that he is home, and until then the manager
        // doesn't count itself as busy.
        Assert.Equal((null, null, false), (Manager.GetWindow<PermanentPrivilegeView>(), Manager.GetWindow<RateUSView>(), popups.IsHadPopupView));
        GameEventMgr.Instance.Send(ModuleEvent.BackToHomeTrigger);
        Host.StepSeconds(1);
        Assert.Null(Manager.GetWindow<RateUSView>());
        // Closing the first offer is what lets the second one come. Once that is closed too,
        // nothing is left.
        Manager.GetWindow<PermanentPrivilegeView>()!.Close();
        Host.StepSeconds(1);
        Assert.True(popups.IsHadPopupView);
        Manager.GetWindow<RateUSView>()!.Close();
        Host.StepSeconds(1);
        Assert.False(popups.IsHadPopupView);
    }

    /// <summary>On another page nothing flies, and nobody has to wait for it.</summary>
    [Theory]
    [InlineData(WarType.AreaChapter, 1.5, false)]
    [InlineData(WarType.AreaChapter, 4, true)]
    [InlineData(WarType.Challenge, 1.5, true)]
    public void Offers_wait_for_the_coins_of_the_last_fight(WarType fight, double seconds, bool isThere)
    {
        // After a chapter the offer is still held back at 1.5 seconds and has come by 4. After a
        // challenge it is already there at 1.5.
        BringCoinsHome(fight);
        Host.StepSeconds(seconds);
        Assert.Equal(isThere, Manager.GetWindow<PermanentPrivilegeView>() is not null);
    }

    /// <summary>
    /// Both times lie before the offer is due, since it is still held back 1.5 seconds after such a
    /// fight. He then stays on the page longer than it would take to come, and it appears only when
    /// he leaves.
    /// </summary>
    [Theory]
    [InlineData(0.2)]
    [InlineData(1)]
    public void Offers_call_nobody_away_from_a_page(double seconds)
    {
        BringCoinsHome(WarType.AreaChapter);
        Host.StepSeconds(seconds);
        var page = Open<LandscapeEquipmentView>();
        Host.StepSeconds(4);
        Assert.Null(Manager.GetWindow<PermanentPrivilegeView>());
        page.Close();
        Host.StepSeconds(2);
        Assert.NotNull(Manager.GetWindow<PermanentPrivilegeView>());
    }

    /// <summary>After a lost fight he sees what makes him stronger, and offers when he is back in town.</summary>
    [Fact]
    public void Offers_come_after_what_makes_him_stronger()
    {
        // Without this the way to the equipment could still be locked, and the press would lead
        // nowhere.
        FunctionUnlockMgr.Instance.UnlockAllFun();
        PopupViewMgr.Instance.AddViewToPoPuList(RoyalCard);
        Press(Open<LandscapeToStrongerView>(), "m_btn_EqupGoBtn");
        Manager.CloseAllWindows();
        Open<LandscapeMainLobbyView>();
        Host.StepSeconds(4);
        Assert.Null(Manager.GetWindow<PermanentPrivilegeView>());
        // The press took effect only with the lobby: all windows had been closed since, and still
        // the bag is open now. While it is, the offer waits.
        Manager.GetWindow<LandscapeEquipmentView>()!.Close();
        Host.StepSeconds(2);
        Assert.NotNull(Manager.GetWindow<PermanentPrivilegeView>());
    }

    /// <summary>
    /// Queues the offer, sets the kind of fight and hands in 70 coins before the lobby opens,
    /// because the lobby has to find all three. The type inside the echo stays the same; only
    /// curType differs between cases.
    /// </summary>
    private void BringCoinsHome(WarType fight)
    {
        PopupViewMgr.Instance.AddViewToPoPuList(RoyalCard);
        AttributeBridgeManager.Instance.curType = fight;
        AttributeBridgeManager.Instance.OnSettleEcho(new SettleInfo
        {
            EchoInfo = new EchoInfo { Type = WarType.CoinChallenge }, Pass = true,
            PropList = new() { [(int)PropDefine.GoldCoin] = new SettlePropInfo((int)PropDefine.GoldCoin, 70) },
        });
        Open<LandscapeMainLobbyView>();
    }

    /// <summary>
    /// Presses each button twice, and only the first press may count: one more day in the calendar,
    /// and the diamonds of one chest.
    /// </summary>
    [Fact]
    public void The_calendar_and_the_chests_of_the_day_give_once()
    {
        var calendar = Open<LandscapeMainNewSignInView>();
        var days = Player.MainSignInModule.GetSinginDay();
        Press(calendar, "m_btn_qiandao");
        Press(calendar, "m_btn_qiandao");
        Assert.Equal(days + 1, Player.MainSignInModule.GetSinginDay());
        Manager.CloseAllWindows();

        Player.TaskModule.StartLogic();
        // These points open the first chest of the day, whose reward is read from the first node
        // of row 100.
        Player.DataFieldModule.AddDataField(DataFieldName.DailyTaskPoint, 20);
        var tasks = Open<LandscapeMainTaskView>();
        var diamonds = Player.GetPropCount((int)PropDefine.Diamonds);
        Press(tasks, "m_btn_Box");
        Press(tasks, "m_btn_Box");
        Assert.Equal(diamonds + TableManager.Instance.Config.TbTaskDetailInfo[100].NodeInfo[0].RewardProp[0], Player.GetPropCount((int)PropDefine.Diamonds));
    }

    [Fact]
    public void Whatever_is_bought_first_brings_a_weapon_and_counts_twice()
    {
        PayMgr.Instance.Active();
        var diamonds = Player.GetPropCount((int)PropDefine.Diamonds);
        PayMgr.Instance.BuyProduct(SmallestPack);
        Host.StepSeconds(1);
        Pay();
        // The first purchase counts double: a pack of 160 has to bring 320.
        Assert.Equal(diamonds + 2 * TableManager.Instance.Config.TbShopDiamonds[1].Count, Player.GetPropCount((int)PropDefine.Diamonds));
        Manager.CloseAllWindows();

        var (gift, pieces) = (Open<LandscapeFirstChargeView>(), Player.EquipmentAndBagModule.EquipmentInfoDic.Count);
        Press(gift, "m_btn_Claim");
        // The weapon is given once, so a second claim may not add another piece.
        Press(gift, "m_btn_Claim");
        Assert.Equal(pieces + 1, Player.EquipmentAndBagModule.EquipmentInfoDic.Count);
    }

    [Fact]
    public void Who_stands_on_the_last_tier_of_the_seasons_first_line_sees_himself_there()
    {
        // Puts him exactly on the points of the sixth step, the last in the first line. His marker
        // has to stand at the middle of that tier, with a tolerance of 1.
        Player.SeasonModule.seasonData.point = Player.SeasonModule.GetSteps()[5].Points;
        var season = Open<LandscapeSeasonView>();
        Host.StepSeconds(2);
        var tier = (Panel)season.Node.FindDeep("m_rect_Line1RewardParent")!.Children[5];
        Assert.Equal(tier.MiddleOnScreen().X, PlaceOf(season, "m_go_Line1Marker").X, 1f);
    }

    [Fact]
    public void Whoever_has_passed_by_the_chests_of_the_long_road_finds_the_first_one()
    {
        SavedPlayers.Enter(SavedPlayers.Rich, ServerTimeMgr.Instance.GetNowTime());
        // Has to lie between Enter and InitData: the saved player is in place by then, but the
        // module hasn't been set up yet and so starts without any record of chests taken.
        SettingComponent.Instance.RemoveSetting("ModuleData_" + nameof(RoadModule));
        Player.InitData();
        Press(Open<LandscapeRoadView>(), "m_btn_ChestHeightLight");
        Assert.True(Player.RoadModule.RewardIsGeted(1));
    }

    /// <summary>The bag opens in fights too, and its counters lead to the shop.</summary>
    [Fact]
    public void Nothing_leads_a_player_out_of_a_fight()
    {
        // No lobby is opened here, which is how it looks to the bag during a fight. The bag must
        // stay, a bubble may tell him what is missing, and the window that leads elsewhere must
        // not open.
        var bag = Open<LandscapeEquipmentView>();
        bag.Node.FindDeep("Values")!.Children[0].Get<Button>()!.Click();
        GameDataManager.ShowPropNotEnoughTip(PropDefine.Diamonds);
        Host.StepSeconds(1);
        Assert.Equal((false, true, null), (bag.IsDestroyed, Manager.GetWindow<InfoBubbleView>() is not null, Manager.GetWindow<InsufficientNavigationView>()));
    }

    [Fact]
    public void Whoever_wants_to_leave_is_not_kept()
    {
        // One press has to end the host, with no question in between.
        Press(Open<LandscapeSetupView>(), "m_btn_Exit");
        Assert.True(Host.IsOver);
    }

    /// <summary>Says yes in the store, and waits for the goods.</summary>
    private void Pay()
    {
        // The store must already be open, or this throws, so a test has to choose a product and
        // give it time first. With the second inside Press, four seconds pass in all.
        Press(Manager.GetWindow<TestStoreView>()!, "m_btn_Buy");
        Host.StepSeconds(3);
    }

    /// <summary>Presses the first button of that name which can be seen, as a finger would.</summary>
    private void Press(UIWindow window, string name)
    {
        // Does nothing when no visible button of that name can be pressed. Some tests count on
        // this for a second press, so a press alone proves nothing and needs a check after it.
        window.Node.GetAll<Button>(includeHidden: false).FirstOrDefault(button => button.Node.Name == name && button.Interactable)?.Click();
        Host.StepSeconds(1);
    }

    /// <summary>
    /// Keeps the stack together with the text, so a search for a word finds it in either.
    /// </summary>
    private void Keep(LogKind kind, string text, string stack) => report.Add($"{text}\n{stack}");
}
