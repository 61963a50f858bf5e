/*
 * Shows one offer of the shop with its name, price and goods, and passes its row to
 * BattleShopService when the buy button is clicked.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>Something that the merchant on the field sells.</summary>
public sealed partial class BattleShopItemWidget : UIWindowWidget
{
    private BattleShopCfg cfg = new();

    public void OnEnter(BattleShopCfg row)
    {
        // The click handler reads this field when clicked, so a refilled cell sells its latest
        // row.
        cfg = row;
        m_text_Title.SetLocalText(EquipmentHelper.GetItemConfigByID(row.PropItemId)?.Name ?? "");
        BattlePrice.Show(m_text_Price, $"{row.Price}", row.Price);
        this.ShowRewards(m_go_ItemParent, [new Flow.SettlePropInfo(row.PropItemId, row.Count)]);
    }

    protected override void OnRegisterEvent() =>
        m_btn_BuyBtn.Clicked.Add(() => GameBattleManager.Instance.SceService.BattleShopService.BuyBattleInItem(cfg));
}
