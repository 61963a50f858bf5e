using GameConfig.Shop;

namespace Vexa.Game.Lobby;

/// <summary>A pack that comes with a chapter, to be had once.</summary>
public sealed partial class ShopChapterPackItemWidget : UIWindowWidget
{
    public void Show(ChapterPack pack)
    {
        m_text_Title.SetLocalTextFormat(pack.ChTitle, TextSheet.Common, pack.ID);
        m_text_MoreTag.Text = pack.MoreTag;
        m_btn_Buy.Get<ProductButton>()!.SetProductId(pack.ShopID);
        m_text_CrossPrice.Text = $"{pack.USDCrossPrice:C}";
        this.ShowRewards(m_rect_Props, TableManager.Instance.Config.TbShopSkus[pack.ShopID].Props);
    }
}
