/*
 * Shows a product's prices on two optional labels and starts its payment at a tap. The product
 * comes from the setting when the button is created, or later through SetProductId, which both the
 * labels and the next purchase follow. Callers hang their own actions on rewardEvent, which runs
 * when the payment succeeds.
 */
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>A button that sells for money, and calls back when the player has paid.</summary>
public sealed class ProductButton : Component
{
    [Setting] public int productId { get; private set; }
    [Setting] public Label? prizeText { get; private set; }
    [Setting] public Label? originPrizeText { get; private set; }

    /// <summary>Runs after a purchase. The goods of the product itself are granted by then.</summary>
    public Action? rewardEvent { get; set; }

    public void SetProductId(int productId)
    {
        // An id below 1 changes nothing: the former product and its prices stay.
        if (productId < 1)
            return;
        this.productId = productId;
        if (TableManager.Instance.Config.TbShopSkus.GetOrDefault(productId) is not { } product)
            return;
        ShowPrice(prizeText, product.USDPrice);
        ShowPrice(originPrizeText, product.OriginPrice);
    }

    public void SetRewardAction(Action? action) => rewardEvent = action;

    public void AddRewardAction(Action action) => rewardEvent += action;

    public void RemoveAction(Action action) => rewardEvent -= action;

    protected override void OnCreated()
    {
        Get<Button>()?.Clicked.Add(Buy);
        SetProductId(productId);
    }

    private static void ShowPrice(Label? text, float price)
    {
        if (text.Exists() && price > 0)
            text.Text = $"{price:C}";
    }

    private void Buy()
    {
        // rewardEvent is read when the payment succeeds, so an action set or removed while paying
        // still counts.
        if (productId > 0)
            new PayMgr.PayRequest(productId) { paySuccessHandler = () => rewardEvent?.Invoke() }.Buy();
    }
}
