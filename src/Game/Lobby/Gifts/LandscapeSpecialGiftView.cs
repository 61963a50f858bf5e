/*
 * Sells limited packs on tabs for day, week and month, and shows the gifts for days with a
 * purchase. The chosen tab is kept in the module as limited.curType, not in the view; the list of
 * packs, the countdown and the panel of day gifts all follow it. UpdateState paints everything, on
 * a change of tab and at the turn of the day, while a timer renews the countdown alone.
 */
using GameConfig.Shop;

namespace Vexa.Game.Lobby;

/// <summary>Packs of the day, the week and the month, and gifts for every day on which something was bought.</summary>
public partial class LandscapeSpecialGiftView : UIWindow
{
    private static readonly RedotMgr.RedPathType[] badges = [RedotMgr.RedPathType.PackLimitedDay, RedotMgr.RedPathType.PackLimitedWeek, RedotMgr.RedPathType.PackLimitedMonth];

    public override string UIPath => "Lobby/View/";

    public override MaskType GetModalType() => MaskType.NoneType;

    private static ShopModulePackLimited limited => GameDataManager.Instance.ShopModule.LimitedPart;

    private static ShopModuleAccChargeDay chargeDay => GameDataManager.Instance.ShopModule.AccChargePart;

    protected override void OnRegisterEvent()
    {
        m_btn_Back.Clicked.Add(Close);
        // The type lives in the module and may still hold the choice of an earlier visit, so it
        // goes back to Day before the tabs are wired.
        limited.curType = LimitedType.Day;
        this.OnTab(m_go_Tabs, place =>
        {
            // The index is cast as it is, so the tabs must stand in the order of LimitedType, as
            // the badges must stand in the order of the tabs.
            limited.curType = (LimitedType)place;
            UpdateState();
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        for (var i = 0; i < badges.Length; i++)
            RedotMgr.Instance.CreatRedPoint(this, m_go_Tabs.Children[i], badges[i]);
        PaintWith(UpdateState, GameDataManager.Instance.ShopModule);
        // Packs and gifts depend on the date, so a window left open over the turn of the day is
        // painted again.
        AddUIEvent(ModuleEvent.NextDayTrigger, UpdateState);
        AddUITimer(1, SyncRefreshTime, isLoop: true);
    }

    /// <summary>
    /// Whatever is neither Day nor Week counts down to the end of the month.
    /// </summary>
    private static TimeSpan GetLeftTime() => limited.curType switch
    {
        LimitedType.Day => ServerTimeMgr.Instance.GetDayLeftTime(),
        LimitedType.Week => ServerTimeMgr.Instance.GetWeekLeftTime(),
        _ => ServerTimeMgr.Instance.GetMonthLeftTime(),
    };

    private static GiftState StateOf(ReceiveState state) => state switch
    {
        ReceiveState.Received => GiftState.Taken,
        ReceiveState.Receivable => GiftState.Ready,
        _ => GiftState.Ahead,
    };

    private void UpdateState()
    {
        // Comes first, so that the rows below are read from refreshed data.
        limited.RefreshInfo();
        SyncRefreshTime();
        ShowRow<SpecialGiftWidget, (PackLimitedGoods Pack, int Place)>(m_tf_Content, ShopModulePackLimited.GetPackConfigListByType(limited.curType).Select(static (pack, i) => (pack, i)),
            static (card, goods) => card.SetData(goods.Pack, goods.Place));
        // Only the first prop of a node is shown. Each cell is given a claim action, but keeps it
        // only when its state is Ready; otherwise a tap tells what the gift is.
        ShowRow<GiftCellWidget, AccChargeDay>(m_tf_nodes, ShopModuleAccChargeDay.GetConfigList(), static (cell, node) => cell.Show(
            node.Props[0], StateOf(chargeDay.GetRewardState(node.ID)), LocalizationMgr.Instance.GetTextFormat("第{0}天", TextSheet.UI, node.Day), () => LandscapePropRewardView.ShowIf(chargeDay.ClaimNodeReward(node.ID))));
        m_go_Days.Active = limited.curType == LimitedType.Day;
        m_img_AccBar.FillAmount = chargeDay.GetShowPrg();
        m_text_acc_day.SetLocalTextFormat("已购买{0}天", TextSheet.UI, chargeDay.GetAccDays());
    }

    private void SyncRefreshTime() =>
        m_text_left_time.Text = LocalizationMgr.Instance.GetText("刷新倒计时：", TextSheet.UI) + GameUITool.FormatTime((int)GetLeftTime().TotalSeconds, isFull: true, isDay: true);
}
