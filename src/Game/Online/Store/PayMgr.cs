using System.Globalization;
using GameConfig.Shop;

namespace Vexa.Game.Online;

/// <summary>Buys what costs money, by its shop id, and grants it when it is paid.</summary>
public sealed partial class PayMgr : VexaSingleton<PayMgr>
{
    private const float Pause = 0.5f;

    /// <summary>Products that were asked for and have no answer yet.</summary>
    private readonly HashSet<string> asked = [];

    private bool banBuy;

    public static bool IsInitialized => PurchaseManager.Instance.IsInitialized;

    private static Table<int, IapSku> Rows => TableManager.Instance.Config.TbShopSkus;

    /// <summary>Asks the store for a product; false when the player has only just asked for one, or waits for this one.</summary>
    public bool BuyProduct(int shopId)
    {
        if (banBuy || !asked.Add(GetProductIDByShopId(shopId)))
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
        asked.Remove(GetProductIDByShopId(shopId));
        var (goods, player) = (Rows[shopId].Props, GameDataManager.Instance);
        player.AddProp(goods);
        if (player.ShopModule.GoldCoinPart.HasDoubleDiamond(shopId))
        {
            player.ShopModule.GoldCoinPart.OnGetDoubleDiamond(shopId);
            player.AddProp([goods[0]]);
        }
        Count(shopId, GetPriceByShopID(shopId));
        // Many products hold nothing themselves: the modules, which hear of them first, have granted what they stand for.
        if (player.EquipmentAndBagModule.HasGains)
            UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        else
            GameDataManager.ShowMessageTip("购买成功");
    }

    /// <summary>Remembers what was spent, on which rewards for buyers depend.</summary>
    private static void Count(int shopId, float price)
    {
        var counters = GameDataManager.Instance.DataFieldModule;
        counters.SetDataField(DataFieldName.LastRecharge, price);
        counters.SetDataField(DataFieldName.LastRechargeContent, shopId);
        counters.SetDataFieldOnlyIncrease(DataFieldName.RechargeSingleMax, price);
        counters.AddDataField(DataFieldName.RechargeTotal, price);
        counters.AddDataField(DataFieldName.Recharge, 1);
        TAMgr.Track(TAEventName.payment, (TAPropertyName.payment_id, shopId), (TAPropertyName.pay_amount, price));
        Attribute("af_purchase", ("ItemName", $"{shopId}"), ("af_purchase_currency", "USD"), ("af_revenue", price.ToString(CultureInfo.InvariantCulture)), ("level_id", "1"), ("state", "true"));
    }

    /// <summary>Tells the service that asks which advert brought a buyer, where there is one.</summary>
    private static void Attribute(string name, params (string Name, string Value)[] properties)
    {
        if (SDKManager.instance is { appsflayer_Enable: true } services)
            services.sdkAppsFlyer.setEvent(name, properties.Prepend(("SceneName", "shop")).ToDictionary());
    }

    private void OnPayFailed(PurchaseManager.ProductInfo product)
    {
        asked.Remove(product.productID);
        GameDataManager.ShowMessageTip(MessageTip.PayFailed);
        TAMgr.Track(TAEventName.payment_fail, (TAPropertyName.product_id, product.productID));
        Attribute("af_cancel_purchase", ("Currency", "USD"), ("level_id", "1"), ("state", "false"));
    }
}
