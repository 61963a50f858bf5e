/*
 * Fills the buying window through SetData with the fixed id 1001011.
 */
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class LandscapeCommonBuyingViewSample : Sample<LandscapeCommonBuyingView>
{
    protected override void Fill(LandscapeCommonBuyingView window) => window.SetData(1001011);
}
