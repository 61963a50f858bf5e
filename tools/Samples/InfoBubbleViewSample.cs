/*
 * Fills the info bubble window for the fixed id 1001002.
 */
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class InfoBubbleViewSample : Sample<InfoBubbleView>
{
    protected override void Fill(InfoBubbleView window) => window.Init(1001002);
}
