/*
 * Passes no data, as Refresh leaves the row to fill itself.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class ShopLimitPurchasePackageWidgetSample : Sample<ShopLimitPurchasePackageWidget>
{
    protected override void Fill(ShopLimitPurchasePackageWidget row) => row.Refresh();
}
