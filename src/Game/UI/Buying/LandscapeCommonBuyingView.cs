/*
 * Lets the player pick a quantity of one item within the limits of its config row, and pays for it
 * from the player's own props. SetData has to run before a button is tapped, since the handlers
 * read the row and the count it sets. The buttons for more and fewer go through ShowCount, which
 * holds the count in range and redraws the number and the total; Buy uses that same count.
 */
using System.Globalization;

namespace Vexa.Game.UI;

/// <summary>Sells as many of an item as the player chooses.</summary>
public sealed partial class LandscapeCommonBuyingView : DialogView
{
    private PropItemBuyCfg propItemBuyCfg = null!;
    private int count;

    /// <summary>Begins with the smallest number that is sold.</summary>
    public void SetData(int propItemBuyCfgId)
    {
        propItemBuyCfg = TableManager.Instance.Config.TbPropItemBuy[propItemBuyCfgId];
        var cell = WidgetOn<EquipmentItemWidget>(m_tf_ItemParent.Children[0]);
        cell.ShowPropItemData(propItemBuyCfg.ID, 0, false);
        cell.ClearEvent();
        cell.Init((_, _, place) => GameDataManager.ShowInfoBubble(place, propItemBuyCfg.ID));
        m_text_Name.SetLocalText(TableManager.Instance.Config.TbExternalPropItem[propItemBuyCfg.ID].Name);
        m_text_Held.SetLocalTextFormat("拥有 {0}", TextSheet.Common, GameUITool.GetSimpleNumber(GameDataManager.Instance.GetPropCount(propItemBuyCfg.ID)));
        m_img_BuyCastIcon.Sprite = IconMgr.Instance.Equip.Get(TableManager.Instance.Config.TbExternalPropItem[propItemBuyCfg.PriceItem[0].PropID].Icon);
        ShowCount(propItemBuyCfg.BuyMin);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_jia.Clicked.Add(() => ShowCount(count + propItemBuyCfg.Step));
        m_btn_jian.Clicked.Add(() => ShowCount(count - propItemBuyCfg.Step));
        m_btn_Buy.Clicked.Add(Buy);
        m_btn_AboutBt.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeCommonTipsView>(
            view => view.SetTipsInfo(LocalizationMgr.Instance.GetText(propItemBuyCfg.Desc))));
    }

    private void ShowCount(int wanted)
    {
        // With BuyMin 1, Step 10 and BuyMax 25, adding gives 1, 11, 21, 25; taking away from 25
        // then gives 15, not 21.
        count = Math.Clamp(wanted, propItemBuyCfg.BuyMin, propItemBuyCfg.BuyMax);
        m_text_value.Text = count.ToString(CultureInfo.InvariantCulture);
        m_text_BuyCount.Text = $"{LocalizationMgr.Instance.GetText("购买")}x{count}";
        // Only the first entry of PriceItem is the price; 3 pieces at 50 show 150.
        m_text_CastInfo.Text = (count * propItemBuyCfg.PriceItem[0].Count).ToString(CultureInfo.InvariantCulture);
    }

    private void Buy()
    {
        var price = propItemBuyCfg.PriceItem[0];
        // The answer of CostProp decides: on false no goods are handed over, and the view stays
        // open for a smaller count.
        if (!GameDataManager.Instance.CostProp(price.PropID, count * price.Count, ChangeReason.Normal))
        {
            GameDataManager.ShowPropNotEnoughTip(price.PropID);
            return;
        }
        GameDataManager.Instance.AddProp(propItemBuyCfg.ID, count);
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        Close();
    }
}
