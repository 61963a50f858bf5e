/*
 * Shows the confirmation with a question long enough to fill its text.
 */
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class LandscapeCommonOkCancelViewSample : Sample<LandscapeCommonOkCancelView>
{
    protected override void Fill(LandscapeCommonOkCancelView window) => window.ShowOkCancel(Text("此槽位上没有装备，你是否需要卸下此槽位上所有宝石？"));
}
