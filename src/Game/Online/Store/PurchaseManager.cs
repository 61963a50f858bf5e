using GameConfig.Shop;

namespace Vexa.Game.Online;

/// <summary>
/// Stands between store and game. Every order is granted once, however often the store reports it, and is finished there only
/// when the goods are in the player's save.
/// </summary>
public sealed class PurchaseManager : VexaSingleton<PurchaseManager>
{
    private const string GrantedOrders = nameof(GrantedOrders);
    private const int MostRemembered = 50;

    private IStore store = new TestStore();

    public bool IsInitialized { get; private set; }

    private static IapSku[] Rows => [.. TableManager.Instance.Config.TbShopSkus.DataList];

    public override void Active() => InitializePurchasing(store);

    public override void Release()
    {
        GameEventMgr.Instance.RemoveEventListener(ModuleEvent.BackToHomeTrigger, CheckShop);
        base.Release();
    }

    /// <summary>Opens the shop: from here on purchases arrive. Those of earlier runs wait until the player is at home and can see them.</summary>
    public void InitializePurchasing(IStore store)
    {
        if (IsInitialized)
            return;
        IsInitialized = true;
        this.store = store;
        store.Paid.Add(checkOneOrder);
        store.Failed.Add(PayFaildEvent);
        GameEventMgr.Instance.AddEventListener(ModuleEvent.BackToHomeTrigger, CheckShop);
    }

    public void CheckShop() => store.QueryUnused();

    public void BuyProductID(string productId)
    {
        Active();
        store.Pay(productId);
    }

    private void checkOneOrder(StoreOrder order)
    {
        var settings = SettingComponent.Instance;
        var granted = settings.GetObject<List<string>>(GrantedOrders, null) ?? [];
        if (granted.Contains(order.OrderId))
        {
            store.Finish(order.OrderId);
            return;
        }
        if (Array.Find(Rows, row => row.Sku == order.ProductId || row.IOSSku == order.ProductId) is not { } bought)
        {
            // A later version of the game may know it.
            Log.Error("The store has sold '{0}', which is no row of TbShopSkus.", order.ProductId);
            return;
        }
        granted.Add(order.OrderId);
        settings.SetObject(GrantedOrders, granted.TakeLast(MostRemembered).ToList());
        WaitHint.Hide();
        GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuySuccess, bought.ID);
        ArchiveMgr.Instance.SetDirty(true);
        ArchiveMgr.Instance.SaveArchive();
        store.Finish(order.OrderId);
    }

    private static void PayFaildEvent(string productId) => GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuyFailed, new ProductInfo(productId));

    /// <summary>What was not bought.</summary>
    public readonly record struct ProductInfo(string productID);
}
