/*
 * Fills the bubble with three items, each id mapped to its amount.
 */
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class InfoPropBubbleWidgetSample : Sample<InfoPropBubbleWidget>
{
    protected override void Fill(InfoPropBubbleWidget bubble) => bubble.Init(1440, new Dictionary<int, int> { [1001001] = 50, [1001002] = 2000, [2001001] = 1 });
}
