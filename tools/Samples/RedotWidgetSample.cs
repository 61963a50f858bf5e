/*
 * Sets the mark's count to 12, a number of two digits.
 */
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class RedotWidgetSample : Sample<RedotWidget>
{
    protected override void Fill(RedotWidget mark) => mark.SetCount(12);
}
