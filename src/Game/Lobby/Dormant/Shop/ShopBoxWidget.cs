/*
 * Fills itself once, when created: first the widget of the eternal pool, then one ShopPoolWidget
 * for each green or purple row of TbShopPoolOpen, in table order.
 */
using GameConfig.Shop;

namespace Vexa.Game.Lobby;

/// <summary>All chests of the shop side by side.</summary>
public sealed class ShopBoxWidget : UIWindowWidget
{
    protected override void OnCreate()
    {
        base.OnCreate();
        CreateWidgetByType<ShopEternalPoolWidget>(Node);
        foreach (var pool in TableManager.Instance.Config.TbShopPoolOpen.DataList.Where(static pool => pool.PoolType is DrawCardPoolType.GreenPool or DrawCardPoolType.PurplePool))
            CreateWidgetByType<ShopPoolWidget>(Node)?.Show(pool.ID);
    }
}
