/*
 * Replays quick clicks at fixed screen places and checks what the player owns afterwards. The
 * constructor loads the content and enters the middle player; a test then gives him the means to
 * pay, opens a window, waits until it has settled, and taps. Places are worked out before the
 * taps, so that later clicks hit whatever has appeared there meanwhile. Several tests end with a
 * rest and one more tap that must work, which shows that the guard holds back hasty clicks and
 * does not block the button for good.
 */
using System.Numerics;
using GameConfig.Enum;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.UI;

/// <summary>Clicks follow each other at one place while windows come and go: nobody pays for what he has not seen yet.</summary>
public sealed class ClickSeriesTests : UIFixture
{
    private const int GemKeys = 2001003;
    private const int Sword = 3001005;

    public ClickSeriesTests()
    {
        GameStart.LoadContent();
        SavedPlayers.Enter(SavedPlayers.Middle, ServerTimeMgr.Instance.GetNowTime());
        Player.InitData();
    }

    private static GameDataManager Player => GameDataManager.Instance;

    private static int Diamonds => Player.GetPropCount((int)PropDefine.Diamonds);

    /// <summary>What costs something lies where the way to it was.</summary>
    [Theory]
    [InlineData(nameof(LandscapeMainLobbyView), "m_btn_Shop", (int)PropDefine.NormalKey)]
    [InlineData(nameof(LandscapeMainLobbyView), "m_btn_Talent", (int)PropDefine.TalentPoint)]
    [InlineData(nameof(LandscapeSelectDaliyChallengeView), "m_btn_shop", (int)PropDefine.ChallengePoin)]
    public void A_double_click_on_the_way_to_a_page_spends_nothing(string page, string way, int price)
    {
        Manager.ShowNamed(page);
        Host.StepSeconds(2);
        // The price is the number of a prop, not an amount: what is compared is how many of it the
        // player has before and after.
        var had = Player.GetPropCount(price);
        // The place is worked out once, so the second tap, half a second later, meets the page
        // that the first has brought.
        Tap(PlaceOf(Manager.GetUIWindowByType(page)!, way), times: 2, pause: 0.5);
        Host.StepSeconds(1);
        Assert.Equal(had, Player.GetPropCount(price));
    }

    /// <summary>Who opens a window with a double click has not seen yet what lies under his mouse there.</summary>
    [Theory]
    [InlineData(nameof(LandscapeMainLobbyView), "m_btn_Talent")]
    [InlineData(nameof(LandscapeMainLobbyView), "m_btn_Shop")]
    [InlineData(nameof(LandscapeEquipmentView), "m_btn_Synthetic")]
    [InlineData(nameof(LandscapeSelectDaliyChallengeView), "m_btn_shop")]
    [InlineData(nameof(FirstChargePackageView), "m_btn_buy")]
    [InlineData(nameof(LandscapeMagicCardShopView), "m_btn_Buy", -0.42f, 0.38f)]
    public void A_second_click_spends_nothing_in_the_window_that_the_first_has_opened(string page, string button, float x = 0, float y = 0)
    {
        // Without these the test could pass merely because the player cannot afford anything.
        Player.AddProp([new((int)PropDefine.ChallengePoin, 1000), new((int)PropDefine.TalentPoint, 10)]);
        Manager.ShowNamed(page);
        Host.StepSeconds(1);
        var pressed = (Panel)Manager.GetUIWindowByType(page)!.Node.FindDeep(button)!;
        var owned = Owned();
        // x and y are shares of the button's size, counted from its middle. Zero is the middle
        // itself; -0.42 and 0.38 lie close to a corner, where something else may appear in the
        // next window.
        Tap(pressed.MiddleOnScreen() + pressed.Size * new Vector2(x, y), times: 2, pause: 0.45);
        Host.StepSeconds(1);
        Assert.Equal(owned, Owned());

        // Puts counts and pieces of equipment into one text, so that a gain shows as well as a
        // loss.
        static string Owned() => string.Join(' ', [
            .. new[] { PropDefine.ChallengePoin, PropDefine.TalentPoint, PropDefine.Diamonds, PropDefine.GoldCoin }.Select(static prop => $"{Player.GetPropCount((int)prop)}"),
            .. Player.EquipmentAndBagModule.EquipmentPropDic.Values.Select(static count => $"{count}"), .. Player.EquipmentAndBagModule.EquipmentInfoDic.Values.Select(static piece => $"{piece}")]);
    }

    [Fact]
    public void The_click_that_opens_a_chapter_does_not_begin_it()
    {
        // Beginning a chapter takes energy, so an unchanged amount tells that the clicks only
        // opened the description.
        var energy = Player.GetPropCount((int)PropDefine.Enegry);
        ClickOnInto(() => Manager.ShowWindow<LandscapeMapDescView>(), "m_btn_m_enter_ok");
        Assert.Equal(energy, Player.GetPropCount((int)PropDefine.Enegry));
    }

    [Theory]
    [InlineData((int)PropDefine.NormalKey, "m_btn_Confirm")]
    [InlineData(Sword, "m_btn_Buy")]
    public void A_double_click_on_a_good_still_asks(int good, string button)
    {
        // Counts how often the purchase goes through, as the callback given to ShowProp is what
        // would carry it out.
        var bought = 0;
        var confirm = ClickOnInto(
            () => ShowPropMgr.Instance.ShowProp(ShowPropType.Buy, new BuyItemInfo(good, 1, PropQuality.White, (int)PropDefine.Diamonds, 80), () => bought++), button);
        // The whole series of clicks has bought nothing; after a second of rest, a single tap at
        // the same place buys once.
        Assert.Equal(0, bought);
        Host.StepSeconds(1);
        Tap(confirm);
        Assert.Equal(1, bought);
    }

    [Fact]
    public void A_double_click_on_goods_asks_before_it_buys()
    {
        Player.AddProp(PropDefine.Diamonds, 1000);
        Open<LandscapeShopView>().Navigate(NavigateType.ShopDailyShop);
        Host.StepSeconds(1);
        // The corner is a share of the card's size. Three places come from it: (0.45, 0.4),
        // (-0.45, 0.4) and (0.45, 0). ToArray fixes them for all cards before the first tap can
        // change the shop.
        var (diamonds, corner) = (Diamonds, new Vector2(0.45f, 0.4f));
        var cards = Manager.GetWindow<LandscapeShopView>()!.Node.GetAll<Button>(includeHidden: false).Where(static button => button.Node.Name == "m_btn_BuyBtn").Select(static button => (Panel)button.Node);
        // The first is a gift.
        foreach (var place in cards.Skip(1).SelectMany(card => new[] { corner, corner * new Vector2(-1, 1), corner * new Vector2(1, 0) }.Select(share => card.MiddleOnScreen() + card.Size * share)).ToArray())
        {
            Tap(place, times: 2, pause: 0.45);
            // Whatever the double click has opened must go, or it would lie over the next card and
            // catch its taps.
            Manager.CloseWindow<ConfirmBuyPropView>();
            Manager.CloseWindow<LandscapeEquipmentInfoView>();
            Host.StepSeconds(0.5);
        }
        Assert.Equal(diamonds, Diamonds);
    }

    [Fact]
    public void A_double_click_buys_energy_once()
    {
        Player.AddProp(PropDefine.Diamonds, 1000);
        Player.CostProp((int)PropDefine.Enegry, Player.GetPropCount((int)PropDefine.Enegry));
        var window = Open<LandscapeEnegryBuyingView>();
        // Both are read before the first tap, because the purchase changes the diamonds and may
        // change the price.
        var (price, diamonds) = (Player.ShopModule.RewardGetPart.GetEngryBuyInfo().Price, Diamonds);
        Host.StepSeconds(1);
        Tap(PlaceOf(window, "m_btn_Diamonds_Buy"), times: 2, pause: 0.1);
        Host.StepSeconds(1);
        // Two taps a tenth of a second apart must cost exactly one price.
        Assert.Equal(diamonds - price, Diamonds);
        window.Node.FindDeep("m_btn_Diamonds_Buy")!.Get<Button>()!.Click();
        // After the rest the button sells again. Only less is asked for, so the second price need
        // not equal the first.
        Assert.True(Diamonds < diamonds - price);
    }

    [Fact]
    public void Clicks_at_one_place_pay_for_nothing_that_was_not_seen()
    {
        var card = Open<PermanentPrivilegeView>();
        Host.StepSeconds(1);
        Tap(PlaceOf(card, "m_btn_buy"), times: 3, pause: 0.4);
        // The first tap leads to the store window. It must still be open after the other two, so
        // neither of them may have finished the purchase there.
        Assert.NotNull(Manager.GetWindow<TestStoreView>());
    }

    [Fact]
    public void Taps_after_the_last_key_pay_nothing()
    {
        // Sets the keys to exactly two, whatever the saved player had: one for the draw below, one
        // for the first tap on the way to another.
        Player.CostProp(GemKeys, Player.GetPropCount(GemKeys));
        Player.AddProp([new(GemKeys, 2), new((int)PropDefine.Diamonds, 1000)]);
        Assert.True(Player.ShopModule.DrawCardPart.DrawCardByKey(ShopModuleDrawCard.GetPoolIDByType(DrawCardPoolType.GemPool), 1));
        var (find, diamonds) = (Open<LandscapeDrawCardRewardView>(), Diamonds);
        Host.StepSeconds(1);
        var again = PlaceOf(find, "m_go_Again");
        Tap(again, times: 5, pause: 0.6);
        // Five taps use up the last key and then stop short of the diamonds, which the button
        // takes once the keys are gone.
        Assert.Equal((0, diamonds), (Player.GetPropCount(GemKeys), Diamonds));
        Host.StepSeconds(1);
        Tap(again);
        // A tap after a second of rest may pay with diamonds, as the player has had time to see
        // the new price.
        Assert.True(Diamonds < diamonds);
    }

    /// <summary>Whoever is spared adverts has two gifts of gold a day, and puts each away with a tap.</summary>
    [Fact]
    public void Taps_that_put_gold_away_buy_no_more()
    {
        Player.MonthlyCardModule.ActionCard(MonthlyCardModule.MonthlyCardType.Pro, 30);
        Player.AddProp(PropDefine.Diamonds, 1000);
        var shop = Open<LandscapeShopView>();
        shop.Navigate(NavigateType.ShopGoldCoin);
        Host.StepSeconds(1);
        var (diamonds, gift) = (Diamonds, ((Panel)shop.Node.FindDeep("m_rect_Gold")!.Children[0]).MiddleOnScreen());
        // Twelve taps are enough to take both gifts and put them away, with some to spare that
        // fall on the same card once it costs diamonds.
        Tap(gift, times: 12, pause: 0.4);
        Assert.Equal((0, diamonds), (Player.ShopModule.GoldCoinPart.GetGoldCoinInfoByID(1).ADGetLeftTimes, Diamonds));
        Host.StepSeconds(1);
        Tap(gift, times: 6, pause: 0.4);
        // Six taps after a rest cost one price, not six: the first buys, and the others must not
        // buy again.
        Assert.Equal(diamonds - Player.ShopModule.GoldCoinPart.GetGoldCoinInfoByID(1).Price, Diamonds);
    }

    [Fact]
    public void Taps_from_find_to_find_never_pay_for_more()
    {
        Player.AddProp(PropDefine.Diamonds, 10_000);
        Assert.True(Player.ShopModule.DrawCardPart.DrawCardByDiamonds(ShopModuleDrawCard.GetPoolIDByType(DrawCardPoolType.GemPool), 1));
        // Diamonds are read after the first draw, so its own price does not count.
        var (finds, diamonds) = (Open<LandscapeDrawCardRewardView>(), Diamonds);
        Host.StepSeconds(1);
        Tap(PlaceOf(finds, "m_btn_Continue"), times: 20, pause: 0.4);
        Assert.Equal(diamonds, Diamonds);
        // Twenty taps lead through the finds to the result, and must neither pay there nor close
        // it.
        Assert.NotNull(Manager.GetWindow<LandscapeDrawCardRewardResultView>());
    }

    [Fact]
    public void Taps_at_one_place_close_a_gift_and_open_the_chest_that_comes_next()
    {
        var treasure = Player.EndlessTreasureModule;
        // Takes the first reward beforehand, so the test starts with the chest that follows it.
        treasure.GetRewards(treasure.ShowRewards(1)[0].ID);
        var chest = (Panel)Open<LandscapeEndlessTreasureView>().Node.GetAll<Button>(includeHidden: false).First(static button => button.Node.Name == "m_btn_free").Node;
        Manager.ShowWindow<LandscapePropRewardView>();
        Host.StepSeconds(1);
        // The chest's place is taken while the reward window lies over it; both taps go there.
        var (steps, place) = (treasure.Progress, chest.MiddleOnScreen());
        Tap(place, pause: 0.5);
        // The first tap only closes the reward window: progress stands still. The second reaches
        // the chest and moves it on by one.
        Assert.Equal((null, steps), (Manager.GetWindow<LandscapePropRewardView>(), treasure.Progress));
        Tap(place);
        Assert.Equal(steps + 1, treasure.Progress);
    }

    /// <summary>The windows of chests take a moment to load.</summary>
    [Fact]
    public void A_chest_that_is_opened_as_rewards_are_tapped_away_shows_its_find()
    {
        Player.AddProp(PropDefine.GoldCoin, 5);
        Open<LandscapePropRewardView>();
        Host.StepSeconds(1);
        // Coordinates start in the middle of the screen, so this is five units in from the left
        // edge: -495 on a screen 1000 wide. The draw follows at once, while the reward window is
        // being tapped away.
        Tap(5 - (Host.ScreenSize.X / 2), 0);
        Assert.True(Player.ShopModule.DrawCardPart.DrawCardByKey(ShopModuleDrawCard.GetPoolIDByType(DrawCardPoolType.GreenPool), 1));
        Host.StepSeconds(0.5);
        // An empty name would mean that the window came up without its find.
        Assert.NotEqual("", Open<LandscapeDrawCardRewardView>().Node.GetAll<Label>().First(static label => label.Node.Name == "m_text_Name").Text);
    }

    [Fact]
    public void A_double_click_chooses_what_to_forge()
    {
        var forge = Open<LandscapeEquipmentSyntheticView>();
        Host.StepSeconds(1);
        Tap(((Panel)forge.Node.FindDeep("m_list_ItemPanel")!.GetAll<Button>(includeHidden: false).First().Node).MiddleOnScreen(), times: 2, pause: 0.4);
        // The second click must not undo the choice that the first has made.
        Assert.True(forge.Node.FindDeep("m_go_Base")!.IsActiveInTree);
    }

    [Fact]
    public void A_double_click_takes_one_card_out_of_the_deck()
    {
        var cards = Open<LandscapeMagicCardView>();
        Host.StepSeconds(1);
        Tap(Shown("m_btn_EditorGroup"), pause: 1);
        var carried = Player.MagicCardModule.CarriedCards.Count;
        Tap(Shown("m_btn_RemoveBtn"), times: 2, pause: 0.1);
        // After the first removal another card may move under the mouse; the second tap, 0.1
        // seconds later, must leave it in the deck.
        Assert.Equal(carried - 1, Player.MagicCardModule.CarriedCards.Count);

        // Cards share their button names, so this takes the first visible one. It is looked up at
        // each call because the deck's layout changes between the taps.
        Vector2 Shown(string name) => ((Panel)cards.Node.GetAll<Button>(includeHidden: false).First(button => button.Node.Name == name).Node).MiddleOnScreen();
    }

    [Fact]
    public void Taps_on_claim_all_throw_no_letter_away()
    {
        // Makes sure that there is at least one letter with something to claim.
        MailMgr.Write("A", "", [new((int)PropDefine.Diamonds, 5)]);
        var (letters, window) = (MailMgr.GetLocalMails().Count, Open<LandscapeMainMailView>());
        Host.StepSeconds(1);
        Tap(PlaceOf(window, "m_btn_getall"), times: 6, pause: 0.4);
        // A deleted letter would be missing from this count, and an unclaimed one is not checked,
        // so equality rules out both.
        Assert.Equal(letters, MailMgr.GetLocalMails().Count(static mail => mail.IsCheck));
    }

    /// <summary>Clicks steadily while a window comes, where it has that button; tells the place.</summary>
    private Vector2 ClickOnInto(Action open, string button)
    {
        // Opens the window a first time only to learn where the button will be, which must be read
        // before it closes. The real series follows: one click on what lies beneath, the window
        // again, then four clicks 0.4 seconds apart.
        open();
        Host.StepSeconds(1);
        var place = PlaceOf(Manager.GetAllWindowList()[^1], button);
        Manager.CloseAllWindows();
        Host.StepSeconds(1);
        Tap(place);
        open();
        Host.StepSeconds(0.4);
        Tap(place, times: 4, pause: 0.4);
        return place;
    }
}
