/*
 * Shows an item, its count and its price, and runs the caller's action on confirmation; the view
 * itself takes no payment. What to show and the action come from ShowPropMgr whenever the view
 * becomes visible, so they must be stored there beforehand.
 */
namespace Vexa.Game.UI;

/// <summary>Asks whether the player wants to buy something that is no equipment.</summary>
public sealed partial class ConfirmBuyPropView : DialogView
{
    private readonly CurrencyTextWidget priceWidget = new();
    private Action? buyAction;

    public override UIAnimation DefaultUIAnimation => UIAnimation.None;

    public void ShowBuyView(int propId, int propCount, int costId, int costCount)
    {
        var item = TableManager.Instance.Config.TbExternalPropItem[propId];
        m_text_Title.SetLocalText(item.Name);
        m_text_Desc.SetLocalText(item.Desc);
        m_tf_GetItem.Get<EquipmentItem>()!.ShowPropItemData(propId, propCount);
        m_img_Cost_Icon.Sprite = IconMgr.Instance.Equip.Get(costId);
        priceWidget.Init(m_text_Cost_Count, default, costCount);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_Confirm.Clicked.Add(() =>
        {
            buyAction?.Invoke();
            Close();
        });
    }

    protected override void OnVisible()
    {
        base.OnVisible();
        var info = ShowPropMgr.Instance.GetShowPropInfo(ShowPropType.Buy);
        buyAction = info.CallBack;
        // Item, count, cost item and cost count, in this order; without an item id the view keeps
        // what ShowBuyView last showed.
        if (info.ParamInt2 > 0)
            ShowBuyView(info.ParamInt2, info.ParamInt3, info.ParamInt4, info.ParamInt5);
    }
}
