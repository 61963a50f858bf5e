/*
 * Shows the tip for twenty of item 1001001, as a settlement reports it.
 */
using Vexa.Game.Flow;
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class ItemGetMessageTipViewSample : Sample<ItemGetMessageTipView>
{
    protected override void Fill(ItemGetMessageTipView tip) => tip.Init(new SettlePropInfo(1001001, 20));
}
