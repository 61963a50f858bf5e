/*
 * Checks that lessons of GuideView and GuideModule point at the right control, go on when it is
 * tapped, and end when they cannot. The constructor readies tables, texts and player data before
 * it starts the game logic. Tests then open a window, hand the guide a control or a path of names,
 * and let time pass before they tap, since both need a moment to appear.
 */
using System.Numerics;
using GameConfig;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>Lessons lead a new player, and never lock him in.</summary>
public sealed class GuideTests : UIFixture
{
    /// <summary>
    /// Taps, the lesson's going on and its failure share one list, so that tests can check their
    /// order as well as their absence.
    /// </summary>
    private readonly List<string> heard = [];

    public GuideTests()
    {
        TableManager.Instance.Active();
        LocalizationMgr.Instance.Active();
        GameDataManager.Instance.InitData();
        GameDataManager.Instance.StartLogic();
        GameEventMgr.Instance.AddEventListener(GuideModule.CurrenGuideGroupErrorEventID, () => heard.Add("lost its way"));
    }

    [Fact]
    public void The_first_visit_to_the_town_completes_the_first_lesson_for_good()
    {
        var guide = GameDataManager.Instance.GuideModule;
        Assert.False(guide.IsGuideComplete(2));
        guide.TryTriggerEvnet(GuideModule.BackToHomeEventID);
        Assert.True(guide.IsGuideComplete(2));
        guide.Save2Local();
        // Reading the data in again makes the last check depend on what was saved, not on what was
        // still in memory.
        guide.InitData();
        Assert.True(guide.IsGuideComplete(2));
    }

    [Theory]
    [InlineData("0", "商店", "解锁")]
    [InlineData("1", "背包", "")]
    public void Only_a_door_that_was_shut_is_called_unlocked(string door, string name, string news)
    {
        var window = Open<UnlockView>();
        window.Init(door, static () => { });
        // Door 0 expects the name followed by the word for unlocked, door 1 the name alone; both
        // parts are translated first.
        Assert.Equal(Say(name) + (news.Length > 0 ? Say(news) : ""), window.Node.FindDeep("m_text_title")!.Get<Label>()!.Text);

        static string Say(string text) => LocalizationMgr.Instance.GetText(text, TextSheet.UI);
    }

    [Fact]
    public void Only_the_control_that_a_lesson_points_at_can_be_tapped_and_only_once()
    {
        var window = Open<LandscapeCommonTipsView>();
        var buttons = window.Node.GetAll<Button>().ToArray();
        foreach (var button in buttons)
            button.Clicked.Add(() => heard.Add(button.Node.Name));
        var target = (Panel)buttons[^1].Node;
        var guide = Open<GuideView>();
        guide.Guide(target, () => heard.Add("goes on"));
        Host.StepSeconds(1);
        // The opening in the mask must lie over the target, give or take two units.
        Assert.Equal(target.MiddleOnScreen(), ((Panel)guide.Node.FindDeep("m_rect_mask")!).MiddleOnScreen(), static (one, other) => Vector2.Distance(one, other) < 2);
        Tap(-600, -300);
        Tap(target.MiddleOnScreen(), times: 2);
        // The tap beside the target comes first, so a button that it reached would stand at the
        // head of the list. The control's own action runs before the lesson's.
        Assert.Equal([target.Name, "goes on"], heard.Take(2));
        Assert.Null(UIManager.Instance.GetWindow<GuideView>());
    }

    [Fact]
    public void The_way_out_of_a_lesson_never_covers_its_words()
    {
        var target = (Panel)Open<LandscapeCommonTipsView>().Node.GetAll<Button>().Last().Node;
        foreach (var lesson in TableManager.Instance.Config.TbGuide.DataList.Where(static lesson => lesson is { ViewType: GuideViewType.GuideView, Tip.Length: > 0 }))
        {
            var guide = Open<GuideView>();
            guide.ShowTip(lesson.Tip, 0.1f, lesson.Offset, freezeSkip: false);
            guide.Guide(target, static () => { });
            Host.StepSeconds(1);
            var (words, way) = ((Panel)guide.Node.FindDeep("m_go_tip")!, (Panel)guide.Node.FindDeep("m_btn_close")!);
            // Distance of the middles less half of both sizes, per axis. Middles 100 apart with
            // widths 120 and 60 leave 100 - 90 = 10, which is free; the two overlap only if both
            // axes are negative.
            var gap = Vector2.Abs(words.MiddleOnScreen() - way.MiddleOnScreen()) - (words.Size + way.Size) / 2;
            Assert.True(way.Active && (gap.X >= 0 || gap.Y >= 0), $"{lesson.ID}: {gap}");
            guide.Close();
        }
    }

    [Fact]
    public void Who_knows_what_to_do_need_not_hear_the_lesson_out()
    {
        var window = Open<LandscapeCommonTipsView>();
        var target = (Panel)window.Node.GetAll<Button>().Last().Node;
        target.Get<Button>()!.Clicked.Add(() => heard.Add("tapped"));
        var guide = Open<GuideView>();
        // The lesson would wait for 60, but the tap comes after one second and ends the wait
        // early.
        guide.GuideAfter(60, [window.name, target.Name], () => heard.Add("goes on"));
        Host.StepSeconds(1);
        Tap(target.MiddleOnScreen());
        Assert.Equal(["tapped", "goes on"], heard);
    }

    [Fact]
    public void A_lesson_goes_on_without_what_the_player_has_done_before_it_asked()
    {
        // The reward is taken beforehand, so the button has nothing left to give; the lesson must
        // go on without a reward window.
        GameDataManager.Instance.ShopModule.RewardGetPart.GetPatrolReward();
        var claim = (Panel)Open<LandscapePatrolView>().Node.FindDeep("m_btn_Receive")!;
        Open<GuideView>().Guide(claim, () => heard.Add("goes on"));
        Host.StepSeconds(1);
        Tap(claim.MiddleOnScreen());
        Host.StepSeconds(1);
        Assert.Equal(["goes on"], heard);
        Assert.Null(UIManager.Instance.GetWindow<LandscapePropRewardView>());
    }

    [Fact]
    public void A_lesson_waits_for_a_screen_that_comes_slowly()
    {
        var guide = Open<GuideView>();
        // The path names a window that is not open yet. The guide must keep looking for it: once
        // it comes, the finger shows and no failure has been heard.
        guide.GuideAfter(0.1f, [nameof(LandscapeCommonTipsView), "m_btn_close"], () => heard.Add("goes on"));
        Host.StepSeconds(1);
        Open<LandscapeCommonTipsView>();
        Host.StepSeconds(1);
        Assert.Empty(heard);
        Assert.True(guide.Node.FindDeep("m_tf_finger")!.Active);
    }

    [Fact]
    public void A_lesson_that_points_at_nothing_ends_by_itself()
    {
        Open<GuideView>().Guide(["Nobody", "knows"], () => heard.Add("goes on"));
        // The failure is heard within the call itself, without a step, and the action for going on
        // does not run.
        Assert.Equal(["lost its way"], heard);
        Assert.Null(UIManager.Instance.GetWindow<GuideView>());
    }
}
