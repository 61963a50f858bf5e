using GameConfig.Shop;

namespace Vexa.Game.Lobby;

/// <summary>A pack that can be had once in its time: for money, or for an advert.</summary>
public sealed partial class SpecialGiftWidget : UIWindowWidget
{
    /// <param name="place">Later packs hold more, and look it.</param>
    public void SetData(PackLimitedGoods pack, int place)
    {
        var canGet = GameDataManager.Instance.ShopModule.LimitedPart.CanGetPack(pack.ID);
        var goods = pack.ADGet ? pack.Props : TableManager.Instance.Config.TbShopSkus[pack.ShopID].Props;
        m_img_Picture.Sprite = goods[0].PropID == (int)PropDefine.Diamonds ? IconMgr.Instance.Shop.Get($"diamonds{place + 1}") : IconMgr.Instance.Equip.Get(goods[0].PropID);
        m_text_Main.Text = GameUITool.GetCountText(goods[0].Count);
        this.ShowRewards(m_rect_Props, goods[1..]);
        m_go_more.Active = pack.More > 0;
        m_text_more.Text = $"{pack.More:0%}";
        m_btn_ad.Node.Active = canGet && pack.ADGet;
        m_btn_ad.Get<AdsButtonHelper>()!.ChangeStatus();
        m_btn_Buy.Node.Active = canGet && !pack.ADGet;
        m_go_get_tag.Active = !canGet;
        if (pack.ADGet)
            return;
        m_btn_Buy.Get<ProductButton>()!.SetProductId(pack.ShopID);
    }
}
