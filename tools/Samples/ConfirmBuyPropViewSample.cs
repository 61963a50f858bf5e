/*
 * Opens the purchase confirmation with fixed ids and amounts through ShowBuyView.
 */
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class ConfirmBuyPropViewSample : Sample<ConfirmBuyPropView>
{
    protected override void Fill(ConfirmBuyPropView window) => window.ShowBuyView(2001001, 1, 1001001, 80);
}
