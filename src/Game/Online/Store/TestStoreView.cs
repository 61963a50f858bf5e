/*
 * Offer shows a product and keeps a callback, which is answered by a button, by a newer offer or
 * by the destruction of the window. All of these go through Answer, which lets go of the callback,
 * so later calls find nothing to do.
 */
namespace Vexa.Game.Online;

/// <summary>Names what is for sale and its price, and says that nobody is charged.</summary>
public sealed partial class TestStoreView : DialogView
{
    private Action<bool>? answer;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    /// <summary>Offers a product. The answer comes once, whichever way the window goes.</summary>
    public void Offer(string productId, Action<bool> answer)
    {
        // A window that still holds an earlier offer declines it before taking the new callback.
        Answer(false);
        this.answer = answer;
        var product = TableManager.Instance.Config.TbShopSkus.DataList.First(row => row.Sku == productId);
        var times = GameDataManager.Instance.ShopModule.GoldCoinPart.HasDoubleDiamond(product.ID) ? 2 : 1;
        ShowRow<EquipmentItemWidget, PropInfo>(m_go_Goods, product.Props, (cell, prop) => cell.ShowPropItemData(prop.PropID, times * prop.Count, false));
        m_go_Gift.Active = product.Props.Length == 0;
        m_text_Name.SetLocalText(product.Name, TextSheet.UI);
        m_text_Price.Text = $"{product.USDPrice:C}";
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Buy.Clicked.Add(() => End(true));
        m_btn_Cancel.Clicked.Add(() => End(false));
        m_btn_Close.Clicked.Add(() => End(false));
    }

    protected override void OnDestroy()
    {
        Answer(false);
        base.OnDestroy();
    }

    private void End(bool isBought)
    {
        Answer(isBought);
        Show(false);
    }

    private void Answer(bool isBought)
    {
        var asked = answer;
        // Cleared before the call: if hiding the window destroys it, the Answer(false) in
        // OnDestroy finds nothing and can't follow a purchase with a refusal.
        answer = null;
        // Once the game is no longer running, the callback is dropped unanswered.
        if (GameRun.IsRunning)
            asked?.Invoke(isBought);
    }
}
