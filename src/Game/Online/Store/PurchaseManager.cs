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

    /// <summary>Orders whose goods the player has, but perhaps not his save.</summary>
    private readonly HashSet<string> delivered = [];

    private IStore store = new TestStore();

    public bool IsInitialized { get; private set; }

    private static IapSku[] Rows => [.. TableManager.Instance.Config.TbShopSkus.DataList];

    public override void Active() => InitializePurchasing(store);

    public override void Release()
    {
        GameEventMgr.Instance.RemoveEventListener(ModuleEvent.BackToHomeTrigger, CheckShop);
        ArchiveMgr.Instance.Stored.Remove(Finish);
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
        ArchiveMgr.Instance.Stored.Add(Finish);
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
            FinishOnceStored(order);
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
        FinishOnceStored(order);
    }

    private void FinishOnceStored(StoreOrder order)
    {
        delivered.Add(order.OrderId);
        ArchiveMgr.Instance.SetDirty(true);
    }

    private void Finish()
    {
        foreach (var order in delivered)
            store.Finish(order);
        delivered.Clear();
    }

    private static void PayFaildEvent(string productId) => GameEventMgr.Instance.Send(LoginPayDefine.OnIAPBuyFailed, new ProductInfo(productId));

    /// <summary>What was not bought.</summary>
    public readonly record struct ProductInfo(string productID);
}
