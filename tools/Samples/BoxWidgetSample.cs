/*
 * Fills the box widget through Show with a fixed 14.
 */
using Vexa.Game.Battle.Screens;

namespace Vexa.Samples;

internal sealed class BoxWidgetSample : Sample<BoxWidget>
{
    protected override void Fill(BoxWidget widget) => widget.Show(14);
}
