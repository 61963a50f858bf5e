/*
 * Checks the windows that interrupt or end a fight: picking skills, statistics, defeat, ways to
 * grow and pause. The tests open a window over the sample battle and reach its buttons either with
 * Tap, which aims at a place on the screen, or with Press, which clicks a button found by its
 * path. Windows react with delays, so the host is stepped between input and check. What counts is
 * then read from the battle's services, from the player's props or from Heard.
 */
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.Battle;

/// <summary>The windows that steer and end a fight do what they promise.</summary>
public sealed class ScreenTests : SampleFixture
{
    [Fact]
    public void A_pick_is_learned_once_however_often_it_is_pressed()
    {
        var window = Open<LandscapeSelectSkillView>();
        window.SetId(isContract: false);
        var learned = Services.SkillGroupService.LearnTimes;
        // These were meant for the fight.
        Tap(600, 300);
        // Taps that arrive while the window is still opening must pick nothing, although a card
        // lies under the middle later on.
        Tap(0, 0);
        Host.StepSeconds(1.5);
        Tap(PlaceOf(window, "m_btn_reselect"), times: 2);
        // ReselectCount is what remains, as the next test runs it down to zero. The two quick taps
        // have to leave 1.
        Assert.Equal(1, Services.HeroService.ReselectCount);
        Tap(-354, 0);
        // A second card is tapped right after the first. The skill is learned with a delay, so the
        // count is unchanged here and has risen by one, not two, 0.6 seconds later.
        Tap(0, 0);
        Assert.Equal(learned, Services.SkillGroupService.LearnTimes);
        Host.StepSeconds(0.6);
        Assert.Equal(learned + 1, Services.SkillGroupService.LearnTimes);
        Assert.Equal(["back to the fight"], Heard);
    }

    [Fact]
    public void Whoever_asks_for_other_skills_sees_at_least_one()
    {
        Services.HeroService.ReselectCount = 30;
        var window = Open<LandscapeSelectSkillView>();
        window.SetId(isContract: false);
        Host.StepSeconds(1.2);
        // The offers are read again after each press, so a press is compared with the offers just
        // before it. The loop relies on presses using up ReselectCount.
        for (var before = Offers(); Services.HeroService.ReselectCount > 0; before = Offers())
        {
            Press(window, "m_go_button/m_btn_reselect");
            // Except leaves the names that were not on offer before. An empty result would mean
            // that the press was spent on the same skills.
            Assert.NotEmpty(Offers().Except(before));
        }

        // Hidden labels are left out, so that names on cards that are not shown cannot pass for
        // new offers.
        string[] Offers() => [.. window.Node.Find("m_go_group_root")!.GetAll<Label>(includeHidden: false).Where(static label => label.Node.Name == "m_text_name").Select(static label => label.Text)];
    }

    [Fact]
    public void Whoever_is_spared_adverts_takes_all_skills_once()
    {
        GameDataManager.Instance.MonthlyCardModule.ActionCard(MonthlyCardModule.MonthlyCardType.Pro, MonthlyCardModule.BoughtDays);
        Services.HeroService.ReviveTimes = 0;
        var window = Open<LandscapeSelectSkillView>();
        window.SetId(isContract: false);
        Host.StepSeconds(1.2);
        var learned = Services.SkillGroupService.LearnTimes;
        Press(window, "m_go_button/m_btn_all");
        // The first press teaches all three offers. If this one counted too, the total would rise
        // by 6 and not by 3.
        Press(window, "m_go_button/m_btn_all");
        Host.StepSeconds(0.6);
        Assert.Equal(learned + 3, Services.SkillGroupService.LearnTimes);
        // Showing offers again in the same battle must hide the button, as its one use is gone.
        window.SetId(isContract: false);
        Assert.False(window.Node.Find("m_go_button/m_btn_all")!.Active);
    }

    [Fact]
    public void The_weapon_has_its_share_of_the_damage()
    {
        const int Blade = 1001;
        Services.StatisticsService.StatisticDamage(Blade, 43_600);
        // The first row has to be the blade's, so the list must put it on top. 43,600 is shown in
        // thousands as 43.6K.
        var hardest = Open<LandscapeStatisticsView>().Node.FindDeep("m_go_root")!.Children[0];
        Assert.Equal(["Sharpened Carrot", "43.6K", "50%"], ((string[])["m_text_name", "m_text_DmgValue", "m_text_value"]).Select(name => hardest.FindDeep(name)!.Get<Label>()!.Text));
    }

    [Fact]
    public void Loot_that_the_player_has_is_shown_but_not_granted_again()
    {
        // Noted before the settlement, so that the last check can tell loot that is merely listed
        // from loot that is paid out again.
        var keys = GameDataManager.Instance.GetPropCount((int)PropDefine.NormalKey);
        // These end with the run.
        Services.StatisticsService.RewardItem((int)PropDefine.BattleCoinHandful, 53);
        var counts = Open<LandscapeFailedNormalView>().Node.FindDeep("m_rect_content")!.GetAll<Label>().Select(static count => count.Text).ToArray();
        Assert.Contains("780", counts);
        // 53 is the amount rewarded just above, so finding it would mean that something which ends
        // with the run was listed as loot.
        Assert.DoesNotContain("53", counts);
        // Must be true, or the unchanged keys below would prove nothing because no settlement had
        // taken place.
        Assert.True(AttributeBridgeManager.Instance.TrySettle());
        Assert.Equal(keys, GameDataManager.Instance.GetPropCount((int)PropDefine.NormalKey));
    }

    [Fact]
    public void The_ways_to_grow_begin_with_what_the_fight_has_paid()
    {
        var player = GameDataManager.Instance;
        FunctionUnlockMgr.Instance.UnlockAllFun();
        // Spends the whole stock of gold, so that earlier savings cannot decide which ways come
        // first.
        player.CostProp((int)PropDefine.GoldCoin, player.GetPropCount((int)PropDefine.GoldCoin));
        var end = Open<LandscapeFailedNormalView>();
        Host.StepSeconds(1);
        Tap(PlaceOf(end, "m_btn_bianqiang"));
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeToStrongerView>() is not null, 2));
        Assert.Equal(["Equp", "Talent"], UIManager.Instance.GetWindow<LandscapeToStrongerView>()!.Node.FindDeep("Ways")!.Children.Take(2).Select(static way => way.Name));
    }

    /// <summary>Whoever has held the camp comes home to the challenges.</summary>
    [Fact]
    public void A_way_to_grow_leads_to_its_page_after_any_fight()
    {
        FunctionUnlockMgr.Instance.UnlockAllFun();
        // The kind of fight is set before the window opens, since it decides where the player
        // comes home to.
        AttributeBridgeManager.Instance.curType = WarType.Challenge;
        Open<LandscapeToStrongerView>().Node.FindDeep("m_btn_EqupGoBtn")!.Get<Button>()!.Click();
        Open<LandscapeMainLobbyView>();
        Host.StepSeconds(1);
        // The lobby opens after the way was chosen, and still must not end up on top of the
        // equipment page.
        Assert.False(UIManager.Instance.IsCovered(UIManager.Instance.GetWindow<LandscapeEquipmentView>()!));
    }

    [Fact]
    public void Leaving_from_the_pause_ends_the_battle_without_a_reward_once_that_is_meant()
    {
        // Puts a saved battle in place. Without it, the failing resume at the end would not show
        // that leaving discards the save.
        Services.Save();
        Press(Open<LandscapePauseView>(), "Window/Buttons/m_btn_home");
        Host.StepSeconds(0.5);
        // The first button merely brings up a question, so nothing may be announced until its exit
        // button is clicked.
        Assert.Empty(Heard);
        UIManager.Instance.GetWindow<MessageBoxView>()!.Node.FindDeep("m_btn_exit")!.Get<Button>()!.Click();
        Assert.Equal(["to Lobby"], Heard);
        Assert.False(AttributeBridgeManager.TryResumeBattle());
        Assert.False(AttributeBridgeManager.Instance.TrySettle());
    }

    private static void Press(UIWindow window, string path) => window.Node.Find(path)!.Get<Button>()!.Click();
}
