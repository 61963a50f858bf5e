/*
 * Fills the widget with a card draw, which Init prepares with 1 before Show receives it.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class ShopActiveCardDrawWidgetSample : Sample<ShopActiveCardDrawWidget>
{
    protected override void Fill(ShopActiveCardDrawWidget widget)
    {
        var draws = new ActivityLimitCardDraw();
        draws.Init(1);
        widget.Show(draws);
    }
}
