/*
 * Fills a shop card from one HeroPack row; buying is left to the ProductButton, which is given the
 * product ID, so Display binds no click handler of its own.
 */
using GameConfig.Shop;

namespace Vexa.Game.Lobby;

/// <summary>A pack around a hero. It stays on offer.</summary>
public sealed partial class LandscapeShopHeroItemWidget : UIWindowWidget
{
    public void Display(HeroPack pack)
    {
        m_text_Title.SetLocalText(pack.EnTitle, TextSheet.UI);
        m_img_hero.Sprite = IconMgr.Instance.Shop.Get(pack.HeroSource);
        m_go_hot.Active = pack.IsHot;
        m_btn_Buy.Get<ProductButton>()!.SetProductId(pack.ShopID);
        m_text_CrossPrice.Text = $"{pack.USDCrossPrice:C}";
        this.ShowRewards(m_tf_PropGroup, pack.Props);
    }
}
