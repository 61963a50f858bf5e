/*
 * Drives the merchant, the wheel and the map between chapters against a running sample battle, and
 * checks that a price, a skill or a settlement is counted a single time. A test prepares the
 * shared player and battle singletons, opens a window, clicks its buttons and then steps the host
 * so that delayed effects can happen. Results are read from the player's prop counts, from the
 * saved OutSideAttributeInfo and from Heard, which lists where the game wanted to go.
 */
using GameConfig;
using GameConfig.Internal;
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

/// <summary>The merchant, the lucky wheel and the way on: each takes its price once, and gives once.</summary>
public sealed class PlaceTests : SampleFixture
{
    private static GameDataManager Player => GameDataManager.Instance;

    private static int Coins
    {
        get => Player.GetPropCount((int)PropDefine.BattleCoin);
        // Setting adds to what the player already has, so the count equals the value only if it
        // was zero before.
        set => Player.AddProp(PropDefine.BattleCoin, value);
    }

    [Fact]
    public void Each_new_offer_costs_more_and_a_purchase_pays_for_what_it_gives()
    {
        // 230 coins pay for two new offers, which together take 180 and leave 50. The next costs
        // 180, so the third call returns false and takes nothing.
        Coins = 230;
        var shop = Services.BattleShopService;
        Assert.Equal([true, true, false], new[] { shop.RefreshRandomItem(pay: true), shop.RefreshRandomItem(pay: true), shop.RefreshRandomItem(pay: true) });
        Assert.Equal((50, 180), (Coins, shop.NextRefreshPrice));
        // Two keys for 30: the first purchase brings 50 coins down to 20, and the second changes
        // neither coins nor keys.
        var keys = new BattleShopCfg { PropItemId = (int)PropDefine.NormalKey, Count = 2, Price = 30 };
        shop.BuyBattleInItem(keys);
        shop.BuyBattleInItem(keys);
        Assert.Equal((20, 2), (Coins, Player.GetPropCount((int)PropDefine.NormalKey)));
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(5, false)]
    [InlineData(5, true)]
    public void A_turn_of_the_wheel_teaches_what_it_stops_on(int prizes, bool isQuick)
    {
        var skills = Services.SkillGroupService;
        var window = Open<LandscapeSkillTrainView>();
        window.Display([.. Enumerable.Repeat(skills.UnStore[^1], prizes)], prizes, 0, skills.Store);
        // This press comes before the coins do, so it must start nothing. The check for 60 coins
        // and 8 learned skills further down shows that it left no turn waiting.
        Press(window, "Main/m_btn_continue");
        Coins = 60;
        Host.StepSeconds(0.3);
        // These were meant for the fight.
        Tap(600, 300);
        Tap(0, -44);
        Host.StepSeconds(0.5);
        Assert.Equal((60, 8), (Coins, skills.LearnTimes));
        Press(window, "Main/m_btn_continue");
        // The press before took 50 of the 60 coins. This one falls into the running turn and must
        // neither charge nor teach again.
        Press(window, "Main/m_btn_continue");
        Assert.Equal(10, Coins);
        Host.StepSeconds(2);
        if (isQuick)
            Press(window, "Main/m_btn_quick");
        // A quick turn has to be over within 2 seconds, the full show within 60.
        Host.StepSeconds(isQuick ? 2 : 60);
        Assert.Equal(8 + prizes, skills.LearnTimes);
        Press(window, "Main/m_btn_Close");
        Assert.Equal(["back to the fight"], Heard);
    }

    [Fact]
    public void The_way_on_settles_the_battle_once_and_leads_to_the_next_stop()
    {
        var route = Player.AreaChapterModule;
        route.JoinRoute(TableManager.Instance.Config.TbAreaChapter[Services.OutSideAttributeInfo.EchoInfo.Index]);
        Assert.Equal(4, route.LevelNodes.Count);
        // Read before the window opens, because opening it already settles the battle.
        var gold = Player.GetPropCount((int)PropDefine.GoldCoin);
        Services.HeroService.HeroAttributes.SetValue(AttrType.HP, 70f);
        Services.HeroService.OnLoad("""{ "level": 10, "exp": 50 }""");
        var window = Open<LandscapeInMap2View>();
        window.SetId(haveClose: false);
        Host.Step();
        // Whoever closes the game now has won, and can go on with the cards that are awake.
        Assert.Equal(8, route.GetUnLockChapterId());
        // False means that nothing is left to settle: opening the window has done it, before any
        // stop was chosen.
        Assert.False(AttributeBridgeManager.Instance.TrySettle());
        // Reads the save and not the live state. Chapter 10 is already noted there, with the 70 HP
        // set above.
        var waiting = OutSideAttributeInfo.Load()!;
        Assert.Equal((10, 3, 70), (waiting.EchoInfo.Index, waiting.activeMagicCard.Count, waiting.LastHp));
        // Stop 0 must lead nowhere and the second click on stop 4 must not count, so three clicks
        // give a single entry in Heard.
        foreach (var stop in new[] { 0, 4, 4 })
            window.Node.FindDeep("m_go_content")!.Children[stop].FindDeep("m_btn_Main")!.Get<Button>()!.Click();
        Host.StepSeconds(1.5);
        Assert.Equal(["to Battle"], Heard);
        Assert.Equal((5, 10), (route.LevelNodes.Count, AttributeBridgeManager.Instance.curIndex));
        var paid = Player.GetPropCount((int)PropDefine.GoldCoin) - gold;
        Assert.True(paid > 0);
        Assert.False(AttributeBridgeManager.Instance.TrySettle());
        // Its skills have stayed behind, and so have the levels that brought them.
        var cards = Player.MagicCardModule.GetActiveCardList(out var exp, out var level, out var health);
        // The hero was loaded at level 10 with 50 experience, yet level 4 and 0 are carried on.
        Assert.Equal((3, 4, 0, 70), (cards.Count, level, exp, health));
    }

    [Fact]
    public void The_signpost_names_the_chapters_that_it_leads_to()
    {
        var chapters = TableManager.Instance.Config.TbAreaChapter;
        Services.OutSideAttributeInfo.EchoInfo = Services.OutSideAttributeInfo.EchoInfo with { Index = 302 };
        Player.AreaChapterModule.JoinRoute(chapters[302]);
        var window = Open<LandscapeInMap2View>();
        window.SetId(haveClose: false);
        // ToArray fixes the titles now, before the click below can change them.
        var names = window.Node.FindDeep("m_go_content")!.Children.Select(static stop => stop.FindDeep("m_text_Title")!.Get<Label>()!.Text).ToArray();
        window.Node.FindDeep("m_go_content")!.Children[1].FindDeep("m_btn_Main")!.Get<Button>()!.Click();
        Host.StepSeconds(1.5);
        // curIndex is read after the click, so the title of stop 1 is compared with the chapter
        // that it really led to.
        Assert.Equal(new[] { 302, AttributeBridgeManager.Instance.curIndex, 310 }.Select(chapter => LocalizationMgr.Instance.GetText(chapters[chapter].Title)), [names[0], names[1], names[4]]);
    }

    [Fact]
    public void Who_closes_the_game_on_the_way_into_the_next_stage_can_go_on_there()
    {
        const int Last = 10;
        Services.OutSideAttributeInfo.EchoInfo = Services.OutSideAttributeInfo.EchoInfo with { Index = Last };
        Player.AreaChapterModule.JoinRoute(TableManager.Instance.Config.TbAreaChapter[Last]);
        var window = Open<LandscapeInMap2View>();
        window.SetId(haveClose: false);
        window.Node.FindDeep("m_btn_Next")!.Get<Button>()!.Click();
        // The host is not stepped after the click, so the save must hold chapter 11 at once.
        Assert.Equal(Last + 1, OutSideAttributeInfo.Load()?.EchoInfo.Index);
    }

    /// <summary>
    /// Clicks the button at an exact path below the window's root, without a screen position. A
    /// wrong path ends the test with a null reference.
    /// </summary>
    private static void Press(UIWindow window, string path) => window.Node.Find(path)!.Get<Button>()!.Click();
}
