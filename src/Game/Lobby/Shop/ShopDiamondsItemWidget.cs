/*
 * Fills one diamond card from its config row: Show sets the product to buy, the icon and the
 * count, and asks GoldCoinPart whether the doubling still holds.
 */
using GameConfig.Shop;

namespace Vexa.Game.Lobby;

/// <summary>Diamonds for money; the first purchase brings them twice.</summary>
public sealed partial class ShopDiamondsItemWidget : UIWindowWidget
{
    public void Show(Diamonds pack)
    {
        m_btn_Main.Get<ProductButton>()!.SetProductId(pack.ShopID);
        m_img_Icon.Sprite = IconMgr.Instance.Shop.Get(pack.IconSource);
        m_text_Title.Text = $"{pack.Count:N0}";
        m_go_More.Active = GameDataManager.Instance.ShopModule.GoldCoinPart.HasDoubleDiamond(pack.ShopID);
    }
}
