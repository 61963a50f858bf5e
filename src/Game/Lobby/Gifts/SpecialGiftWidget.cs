using GameConfig;
using GameConfig.Shop;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

/// <summary>A pack that can be had once in its time: for money, or for an advert.</summary>
public sealed partial class SpecialGiftWidget : UIWindowWidget
{
    public void SetData(PackLimitedGoods pack)
    {
        var canGet = GameDataManager.Instance.ShopModule.LimitedPart.CanGetPack(pack.ID);
        this.ShowRewards(m_rect_Props, pack.ADGet ? pack.Props : TableManager.Instance.Config.TbShopSkus[pack.ShopID].Props);
        m_go_more.Active = pack.More > 0;
        m_text_more.Text = $"{pack.More * 100}%";
        m_btn_ad.Node.Active = canGet && pack.ADGet;
        m_btn_ad.Get<AdsButtonHelper>()!.ChangeStatus();
        m_btn_Buy.Node.Active = canGet && !pack.ADGet;
        m_go_get_tag.Active = !canGet;
        if (pack.ADGet)
            return;
        m_btn_Buy.Get<ProductButton>()!.SetProductId(pack.ShopID);
    }
}
