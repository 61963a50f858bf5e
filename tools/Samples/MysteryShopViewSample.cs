/*
 * Clicks the open button under the second child of m_go_root, so the cards must be in place before
 * Fill runs.
 */
using Vexa.Engine.UI;
using Vexa.Game.Battle.Screens;

namespace Vexa.Samples;

internal sealed class MysteryShopViewSample : Sample<MysteryShopView>
{
    /// <summary>The player turns the second card.</summary>
    protected override void Fill(MysteryShopView window) =>
        window.Node.FindDeep("m_go_root")!.Children[1].FindDeep("m_btn_open")!.Get<Button>()!.Click();
}
