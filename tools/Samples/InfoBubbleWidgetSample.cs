/*
 * Fills the bubble for item 1001002 at a fixed position.
 */
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class InfoBubbleWidgetSample : Sample<InfoBubbleWidget>
{
    protected override void Fill(InfoBubbleWidget bubble) => bubble.Init(1440, 720, 1001002);
}
