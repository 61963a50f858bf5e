/*
 * Moves the game clock over a change of day while windows stand open, and checks that they keep up
 * without being reopened. The constructor puts the clock one minute before a month that begins on
 * a Monday, then enters a saved player and starts the game data, in that order. Compare does most
 * of the work: it uses up the day, opens a window just before midnight, lets midnight pass, and
 * sets its labels against those of the same window opened afresh. Large jumps in time go through
 * PassUntil, and each one starts from where the last left the shared clock.
 */
using System.Text.RegularExpressions;
using GameConfig;
using GameConfig.Declaring;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Game.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.UI;

/// <summary>The game runs on over midnight, and nobody has to close a window to learn what the new day brings.</summary>
public sealed partial class MidnightTests : UIFixture
{
    private const int Tower = LandscapeEndlessChallengeView.ShopTower;
    private const int Boss = 3;

    /// <summary>
    /// How far the clock jumps while a window is open. The theory sets it before its first Compare;
    /// zero means that the game simply runs on.
    /// </summary>
    private TimeSpan asleep;

    public MidnightTests()
    {
        Chance.Shared = new Chance(1);
        GameStart.LoadContent();
        // The last minute of a season, a month and a week.
        var month = Now.Date.AddDays(1 - Now.Day);
        // Looks up to 40 months ahead for one whose first day is a Monday, and stops a minute
        // before it, on Sunday at 23:59. Counting starts at 1 because the first of the current
        // month has already begun.
        PassUntil(Enumerable.Range(1, 40).Select(month.AddMonths).First(static first => first.DayOfWeek == DayOfWeek.Monday).AddMinutes(-1));
        // Comes after the jump, so that the player is entered with the moved time.
        SavedPlayers.Enter(SavedPlayers.Middle, Now);
        GameDataManager.Instance.InitData();
        GameDataManager.Instance.StartLogic();
    }

    private static DateTime Now => ServerTimeMgr.Instance.GetNowTime();

    private static GameDataManager Player => GameDataManager.Instance;

    /// <summary>The game runs on, or the machine sleeps for some hours.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void What_is_open_on_a_monday_at_midnight_shows_what_it_would_show_if_it_were_opened_now(int hoursAsleep)
    {
        asleep = TimeSpan.FromHours(hoursAsleep);
        // Each call leaves the clock early on a Monday, so the next one goes on to the Monday a
        // week later.
        Compare<LandscapeShopView>();
        Compare<LandscapeSpecialGiftView>();
        Compare<LandscapeMainNewSignInView>();
        Compare<LandscapeMonthlyCardView>();
        Compare<LandscapeSeasonView>();
        Compare<LandscapeSelectChapterView>();
        Compare<LandscapeEnegryBuyingView>();
        Compare<LandscapeDaliyChallengeShopView>();
        Compare<LandscapeChallengeView>();
        Compare<LandscapeEndlessChallengeView>();
        Compare<LandscapeEndlessBossChallengeView>();
        Compare<LandscapeRankView>();
        Compare<LandscapeRankRewardView>();
    }

    [Fact]
    public void The_sack_of_the_patrol_has_filled_when_the_machine_wakes()
    {
        // Empties the sack first, so that the label for "no item" shows before the wait and its
        // absence afterwards means something.
        Player.ShopModule.RewardGetPart.GetPatrolReward();
        var window = Show<LandscapePatrolView>();
        Assert.Contains(WordsOf(window), IsEmpty);
        PassUntil(Now.AddMinutes(182));
        Host.StepSeconds(2);
        Assert.DoesNotContain(WordsOf(window), IsEmpty);

        // WordsOf puts the name of the label before its text, so this matches the name and not the
        // words shown.
        static bool IsEmpty(string words) => words.StartsWith("m_text_NoItem", StringComparison.Ordinal);
    }

    [Fact]
    public void Whoever_is_asked_about_a_good_at_midnight_buys_no_other_one()
    {
        const int Place = 1;
        Player.AddProp(PropDefine.GoldCoin, 10_000);
        Show<LandscapeShopView>().Node.GetAll<Button>().Where(static button => button.Node.Name == "m_btn_BuyBtn").ElementAt(Place).Click();
        Host.StepSeconds(1);
        // Now and then the same good lies there again.
        for (var asked = Good(); Good() == asked;)
        {
            // Goes from midnight to midnight until another good lies at the place that was asked
            // about. If the same one lay there, confirming could rightly buy it.
            PassUntil(Now.Date.AddDays(1));
            Host.StepSeconds(2);
        }
        // Read after the days have passed, so that only the click on confirm can change the count.
        var gold = Player.GetPropCount((int)PropDefine.GoldCoin);
        Manager.GetWindow<ConfirmBuyPropView>()!.Node.FindDeep("m_btn_Confirm")!.Get<Button>()!.Click();
        Assert.Equal(gold, Player.GetPropCount((int)PropDefine.GoldCoin));

        static BuyItemInfo Good() => Player.ShopModule.DailyPart.GetDailyInfoByID(Player.ShopModule.DailyPart.GetGoodsIDList()[Place]).BuyItemInfo;
    }

    private void Compare<T>() where T : UIWindow, new()
    {
        UseUpTheDay();
        // Two seconds before the next Monday. On a Sunday (0) this adds 1 + 7 % 7 = 1 day, on a
        // Monday (1) it adds 1 + 6 = 7.
        PassUntil(Now.Date.AddDays(1 + (7 - (int)Now.DayOfWeek) % 7).AddSeconds(-2));
        var window = Show<T>();
        PassUntil(Now + asleep);
        // Four seconds are enough to cross the two that were left before midnight, even when the
        // jump above was zero.
        Host.StepSeconds(4);
        var shown = WordsOf(window);
        Manager.CloseAllWindows();
        Host.Step(2);
        window = Show<T>();
        Host.StepSeconds(2);
        Assert.Equal(WordsOf(window), shown);
        Manager.CloseAllWindows();
        Host.Step(2);
    }

    private T Show<T>() where T : UIWindow, new()
    {
        var window = Open<T>();
        Sample.Fill(window);
        return window;
    }

    /// <summary>
    /// Takes the day's rewards and offers and adds progress, so that a window that missed the new
    /// day would differ from one opened after it.
    /// </summary>
    private static void UseUpTheDay()
    {
        var shop = Player.ShopModule;
        foreach (var place in shop.DailyPart.GetGoodsIDList())
            shop.DailyPart.GetDailyGoodsByAD(place);
        shop.GoldCoinPart.GetGoldCoinByAD(1);
        foreach (var kind in Enum.GetValues<LimitedType>())
        {
            // The call below takes no kind, so the kind has to be set beforehand.
            shop.LimitedPart.curType = kind;
            shop.LimitedPart.ADGetPackLimited();
        }
        shop.RewardGetPart.GetEnegryByAD();
        Player.MonthlyCardModule.GetDailyReward();
        Player.MainSignInModule.TryGetReward(Player.MainSignInModule.GetCanClaimDay());
        Player.DaliyChallengeModule.Get(TableManager.Instance.Config.TbChallengeShop.DataList[0].ID);
        Player.EndlessChallengeModule.AddLayer(Tower);
        Player.EndlessChallengeModule.AddLayer(Boss);
        Player.SeasonModule.RequestAddSeasonPoint(1200);
        foreach (var prize in TableManager.Instance.Config.TbRankFirstReward.DataList)
            Player.RankModule.ReqestGetFirstReward(prize.Source, prize.RankType);
        Player.AddDataField(DataFieldName.OpenChest, 5);
    }

    /// <summary>Countdowns run on between two looks: only their larger parts are alike.</summary>
    private static string[] WordsOf(UIWindow window) =>
        [.. window.Node.GetAll<Label>(includeHidden: false).Select(static label => $"{label.Node.Name}: {Seconds().Replace(label.Text, "")}")];

    /// <summary>
    /// Stretches the real clock so that a single step covers the whole way to the given time, then
    /// sets it back to normal speed. Three hours, for instance, make a scale of 10800 divided by
    /// the length of a step.
    /// </summary>
    private void PassUntil(DateTime time)
    {
        var clock = Host.Scene.Clocks.Real;
        clock.Scale = (time - Now).TotalSeconds / Clocks.StepSeconds;
        Host.Step();
        clock.Scale = 1;
    }

    /// <summary>
    /// Cuts closing seconds and short counts: "01:02:03" becomes "01:02", and "12 min" becomes
    /// nothing.
    /// </summary>
    [GeneratedRegex(@":\d\d$|\d+ ?(s|min)\b")]
    private static partial Regex Seconds();
}
