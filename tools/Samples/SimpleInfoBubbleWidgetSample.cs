/*
 * Fills the bubble with the numbers 1440 and 720 and a localized sentence.
 */
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class SimpleInfoBubbleWidgetSample : Sample<SimpleInfoBubbleWidget>
{
    protected override void Fill(SimpleInfoBubbleWidget bubble) => bubble.Init(1440, 720, Text("每次冒险都要消耗，休息一会儿就会恢复。"));
}
