using GameConfig;
using GameConfig.Enum;
using GameConfig.Shop;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Online;

/// <summary>Buys what costs money, by its shop id, and grants it when it is paid.</summary>
public sealed partial class PayMgr : VexaSingleton<PayMgr>
{
    private const float Pause = 0.5f;

    private bool banBuy;

    public static bool IsInitialized => PurchaseManager.Instance.IsInitialized;

    private static Table<int, IapSku> Rows => TableManager.Instance.Config.TbShopSkus;

    /// <summary>Asks the store for a product; false when the player has only just asked for one.</summary>
    public bool BuyProduct(int shopId)
    {
        if (banBuy)
            return false;
        banBuy = true;
        TAMgr.Track(TAEventName.payment_click, (TAPropertyName.payment_id, shopId), (TAPropertyName.pay_amount, GetPriceByShopID(shopId)));
        TweenMgr.Delay(Pause, () => banBuy = false);
        PurchaseManager.Instance.BuyProductID(GetProductIDByShopId(shopId));
        return true;
    }

    public static string GetProductIDByShopId(int shopId) => Rows[shopId].Sku;

    /// <summary>In dollars.</summary>
    public static float GetPriceByShopID(int shopId) => Rows[shopId].USDPrice;

    public override void Release()
    {
        GameEventMgr.Instance.RemoveEventListener(LoginPayDefine.OnIAPBuySuccess, OnPaySuccess);
        GameEventMgr.Instance.RemoveEventListener(LoginPayDefine.OnIAPBuyFailed, OnPayFailed);
        base.Release();
    }

    protected override void Init()
    {
        GameEventMgr.Instance.AddEventListener(LoginPayDefine.OnIAPBuySuccess, OnPaySuccess);
        GameEventMgr.Instance.AddEventListener(LoginPayDefine.OnIAPBuyFailed, OnPayFailed);
    }

    /// <summary>The first purchase of a pack of diamonds brings them twice.</summary>
    private void OnPaySuccess(int shopId)
    {
        TAMgr.Track(TAEventName.payment, (TAPropertyName.payment_id, shopId), (TAPropertyName.pay_amount, GetPriceByShopID(shopId)));
        var (goods, offers) = (Rows[shopId].Props, GameDataManager.Instance.ShopModule.GoldCoinPart);
        if (goods.Length == 0)
            return;
        GameDataManager.Instance.AddProp(goods);
        if (offers.HasDoubleDiamond(shopId))
        {
            offers.OnGetDoubleDiamond(shopId);
            GameDataManager.Instance.AddProp([goods[0]]);
        }
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }

    private void OnPayFailed(PurchaseManager.ProductInfo product) => GameDataManager.ShowMessageTip(MessageTip.PayFailed);
}
