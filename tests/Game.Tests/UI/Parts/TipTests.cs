/*
 * Drives message tips through a running game: a tip is asked of the manager, set up in its
 * callback with a text or a table number, and watched while the host's clock is stepped by hand.
 * ShowTip wraps the wait for that callback, and TextOf reads the title back. Complaints empties
 * the log it returns, so a later check judges only what came since.
 */
using GameConfig.Enum;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>Tips that rise and fade, one over the other.</summary>
public sealed class TipTests : UIFixture
{
    /// <summary>
    /// The base constructor has begun a game already; Restart replaces it and also activates the
    /// tables, which the base does not do.
    /// </summary>
    public TipTests()
    {
        Restart("en");
        LocalizationMgr.Instance.Active();
    }

    [Fact]
    public void A_tip_rises_stays_fades_and_serves_again()
    {
        var tip = ShowTip("{0}不足", "gold");
        var plane = tip.Node.Find("m_tf_Plane")!;
        Assert.Equal(LocalizationMgr.Instance.GetTextFormat("{0}不足", TextSheet.Common, "gold"), TextOf(tip));
        // The times add up: at 1.1 s the plane has risen to 100, at 1.9 s it is still opaque, and
        // by 2.3 s the tip is switched off.
        Host.StepSeconds(1.1);
        Assert.Equal(100, plane.LocalPosition.Y, 0.01f);
        Host.StepSeconds(0.8);
        Assert.Equal(1, plane.Get<PanelGroup>()!.Alpha);
        Host.StepSeconds(0.4);
        Assert.False(tip.Node.Active);

        // The same instance comes back, so height and opacity must have been set back to 0 and 1.
        Assert.Same(tip, ShowTip("Again"));
        Assert.True(tip.Node.Active);
        Assert.Equal((0f, 1f), (plane.LocalPosition.Y, plane.Get<PanelGroup>()!.Alpha));
    }

    [Fact]
    public void The_newest_tip_lies_on_top_also_when_it_serves_again()
    {
        var (first, second) = (ShowTip("One"), ShowTip("Two"));
        Assert.Same(second.Node, second.Node.Parent!.Children[^1]);
        first.Init("Three");
        Assert.Same(first.Node, first.Node.Parent!.Children[^1]);
    }

    [Fact]
    public void Tips_of_the_tables_are_known_by_number_and_an_unknown_one_leaves_nothing_behind()
    {
        MessageTipView? tip = null;
        Manager.ShowMessageTip<MessageTipView>(shown => (tip = shown).Init((int)MessageTip.GoldCoinLimit));
        Host.StepUntil(() => tip is not null);
        Assert.Equal(LocalizationMgr.Instance.GetText("金币不足"), TextOf(tip!));
        Assert.Empty(Complaints());
        tip!.Init(-7);
        Assert.False(tip.Node.Active);
        Assert.Contains("-7", Assert.Single(Complaints()));
    }

    [Fact]
    public void News_that_comes_at_once_rises_one_after_the_other_also_when_the_game_has_begun_anew()
    {
        // The second round finds state that outlives a game, such as a queue still waiting for the
        // first round's news.
        for (var game = 0; game < 2; game++)
        {
            Restart("en");
            var news = new List<ItemGetMessageTipView>();
            foreach (var text in new[] { "One", "Two" })
                Manager.ShowMessageTip<ItemGetMessageTipView>(shown =>
                {
                    news.Add(shown);
                    shown.Init(text);
                });
            Host.StepUntil(() => news.Count == 2);
            Host.StepSeconds(0.5);
            var heights = news.ConvertAll(static tip => tip.Node.FindDeep("m_tf_Plane")!.LocalPosition.Y);
            Assert.True(heights[0] > 50 && heights[1] == 0, $"{heights[0]} and {heights[1]}");
            Assert.Empty(Complaints());
        }
    }

    private static string TextOf(MessageTipView tip) => tip.Node.FindDeep("m_text_Title")!.Get<Label>()!.Text;

    private MessageTipView ShowTip(string text, params object[] args)
    {
        MessageTipView? tip = null;
        Manager.ShowMessageTip<MessageTipView>(shown => (tip = shown).Init(text, args));
        Host.StepUntil(() => tip is not null);
        return tip!;
    }
}
