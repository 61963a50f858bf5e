/*
 * Ties the answer to one purchase back to whoever began it. Buy asks PayMgr and, once accepted,
 * listens to the global success and failure events; End stops listening to both before it runs the
 * matching handler, so one request gets at most one answer.
 */
namespace Vexa.Game.Online;

public sealed partial class PayMgr
{
    /// <summary>A purchase that a button has begun, and what is to follow it.</summary>
    public sealed class PayRequest(int shopId)
    {
        private bool startBuy;

        public Action? paySuccessHandler { get; set; }
        public Action? payFailedHandler { get; set; }

        /// <summary>Once for each request.</summary>
        public void Buy()
        {
            if (startBuy || !Instance.BuyProduct(shopId))
                return;
            // Set only after PayMgr has accepted, so a refused call can be tried again.
            startBuy = true;
            GameEventMgr.Instance.AddEventListener(LoginPayDefine.OnIAPBuySuccess, OnSuccess);
            GameEventMgr.Instance.AddEventListener(LoginPayDefine.OnIAPBuyFailed, OnFailed);
        }

        private void OnSuccess(int boughtId)
        {
            if (boughtId == shopId)
                End(paySuccessHandler);
        }

        private void OnFailed(PurchaseManager.ProductInfo product)
        {
            // A failure names the product, not the shop id, so the row's product is compared.
            if (product.productID == GetProductIDByShopId(shopId))
                End(payFailedHandler);
        }

        private void End(Action? handler)
        {
            GameEventMgr.Instance.RemoveEventListener(LoginPayDefine.OnIAPBuySuccess, OnSuccess);
            GameEventMgr.Instance.RemoveEventListener(LoginPayDefine.OnIAPBuyFailed, OnFailed);
            handler?.Invoke();
        }
    }
}
