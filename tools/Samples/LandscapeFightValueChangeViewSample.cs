/*
 * Shows the change of fight value with the fixed numbers 2546 and 50.
 */
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class LandscapeFightValueChangeViewSample : Sample<LandscapeFightValueChangeView>
{
    protected override void Fill(LandscapeFightValueChangeView window) => window.ShowValue(2546, 50);
}
