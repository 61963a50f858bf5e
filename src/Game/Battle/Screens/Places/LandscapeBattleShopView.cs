/*
 * Lists what BattleShopService has for sale, with the coins held and the price of the next
 * refresh. RefreshUI draws all of it from the service; it is handed to PaintWith on creation
 * together with the equipment module, and is called again after a successful refresh. Destroying
 * the window sends PopProcedure, whichever way it was closed.
 */
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>The merchant on the field: sells a few things for battle coins, and shows others for some more.</summary>
public sealed partial class LandscapeBattleShopView : UIWindow
{
    public override string UIPath => "Battle/";

    private static BattleShopService Shop => GameBattleManager.Instance.SceService.BattleShopService;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        m_btn_about.Clicked.Add(OnClickAbout);
        m_btn_refresh.Clicked.Add(OnClickRefresh);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PlaySound("Lobby/Sound_Pop_Open");
        PaintWith(RefreshUI, GameDataManager.Instance.EquipmentAndBagModule);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        EventMgr.Send(BattleEvent.PopProcedure);
    }

    private void RefreshUI()
    {
        BattlePrice.Show(m_text_Price, $"x{Shop.NextRefreshPrice}", Shop.NextRefreshPrice);
        m_text_Coins.Text = GameUITool.GetSimpleNumber(BattlePrice.Held);
        ShowRow<BattleShopItemWidget, BattleShopCfg>(m_go_Offers, Shop.shopCanBuyList, static (cell, offer) => cell.OnEnter(offer));
    }

    private void OnClickRefresh()
    {
        // RefreshRandomItem is asked to take the payment itself and reports whether it worked; on
        // false the offers stay as they are drawn.
        if (Shop.RefreshRandomItem(pay: true))
            RefreshUI();
    }

    /// <summary>Tells how likely he has each thing.</summary>
    private static void OnClickAbout()
    {
        var texts = LocalizationMgr.Instance;
        // Widget counts in hundredths and the format multiplies by 100 again: 25 becomes 0.25 and
        // prints as 25%. The sum of the rows plays no part.
        var chances = TableManager.Instance.Config.InBattleShop.DataList.Select(row =>
            $"{texts.GetText(EquipmentHelper.GetItemConfigByID(row.PropItemId)?.Name ?? "")}: {row.Widget / 100f:0.##%}");
        var text = string.Join("\n", chances.Prepend(texts.GetText("神秘商人物品刷新概率说明：")));
        UIManager.Instance.ShowWindow<LandscapeCommonTipsView>(window => window.SetTipsInfo(text));
    }
}
