using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

/// <summary>The gift is taken, and the next one a while away.</summary>
internal sealed class ShopDailyItemWidgetSample : Sample<ShopDailyItemWidget>
{
    protected override void Fill(ShopDailyItemWidget card)
    {
        var shop = GameDataManager.Instance.ShopModule.DailyPart;
        shop.GetDailyGoodsByAD(1);
        card.SetData(shop.GetDailyInfoByID(1));
    }
}
