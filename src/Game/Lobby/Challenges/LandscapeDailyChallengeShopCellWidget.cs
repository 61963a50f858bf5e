using GameConfig.Shop;

namespace Vexa.Game.Lobby;

/// <summary>Something for challenge points, or the word that it is sold out for today.</summary>
public sealed partial class LandscapeDailyChallengeShopCellWidget : UIWindowWidget
{
    public void Display(ChallengeShop goods, Action<int> buy)
    {
        this.ShowRewards(m_rect_item, [goods.Item]);
        m_text_name.SetLocalText(EquipmentHelper.GetItemConfigByID(goods.Item.PropID)?.Name ?? "");
        var price = m_btn_buy.Get<PropCostButton>()!;
        price.SetPropPerice(goods.Cost);
        price.SetRewardAction(() => buy(goods.ID));
        m_btn_buy.Node.Active = GameDataManager.Instance.DaliyChallengeModule.HasItem(goods.ID);
        m_text_sold_out.Node.Active = !m_btn_buy.Node.Active;
    }
}
