/*
 * Shows the gifts of the first purchase, one day on each tab. OnCreate loads the rows of the rank
 * on show into cfgList, and curShowIndex says which of them Refresh paints. Depending on the state
 * of that row, the view offers to claim, leads to the shop, or tells when the gift comes. After a
 * claim it turns to the next gift that is waiting.
 */
using GameConfig.Shop;

namespace Vexa.Game.Lobby;

/// <summary>What the first purchase brings on top, whatever it is: three days in a row.</summary>
public partial class LandscapeFirstChargeView : DialogView
{
    private FirstCharge[] cfgList = [];
    private int curShowIndex;

    private static ShopModuleFirstCharge firstCharge => GameDataManager.Instance.ShopModule.FirstChargePart;

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        m_btn_Claim.Clicked.Add(() =>
        {
            LandscapePropRewardView.ShowIf(firstCharge.ClaimReward(cfgList[curShowIndex].ID));
            TurnToWaiting();
        });
        m_btn_Shop.Clicked.Add(() =>
        {
            Close();
            UIManager.Instance.ShowWindow<LandscapeShopView>(static shop => shop.Navigate(NavigateType.ShopDiamonds));
        });
        this.OnTab(m_go_Tabs, OnShowChange);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        cfgList = ShopModuleFirstCharge.GetFirstChargeCfgByRank(firstCharge.GetShowRank());
        // Tabs and rows share their places; a tab without a row is hidden.
        foreach (var (place, tab) in m_go_Tabs.Children.Index())
            tab.Active = place < cfgList.Length;
        PaintWith(Refresh, GameDataManager.Instance.ShopModule);
        TurnToWaiting();
    }

    /// <summary>To the first day whose gift can be taken, if there is one.</summary>
    private void TurnToWaiting()
    {
        // FindIndex gives -1 when no gift is waiting; the pattern rejects that, and the chosen tab
        // stays.
        if (Array.FindIndex(cfgList, static row => firstCharge.GetRewardState(row.ID) == ReceiveState.Receivable) is >= 0 and var waiting)
            m_go_Tabs.ChooseTab(waiting);
    }

    private void OnShowChange(int place)
    {
        curShowIndex = place;
        Refresh();
    }

    private void Refresh()
    {
        // Until OnCreate has filled cfgList it is empty, and even index 0 lies outside it, so a
        // refresh that early paints nothing.
        if (curShowIndex >= cfgList.Length)
            return;
        var row = cfgList[curShowIndex];
        var state = firstCharge.GetRewardState(row.ID);
        var isBought = firstCharge.GetRankState(row.Rank) != ShopModuleFirstCharge.FirstChargeRankState.Lock;
        this.ShowRewards(m_tf_ItemGroup, [
            .. row.EquipRewards.Select(static piece => new SettlePropInfo(piece.ID, 1, piece.Quality)),
            .. SettlePropInfo.Of(row.PropRewards),
        ]);
        m_btn_Claim.Node.Active = state == ReceiveState.Receivable;
        m_btn_Shop.Node.Active = !isBought;
        // The tip is for a bought rank whose gift can't be claimed now: it was received already,
        // or its day is still to come.
        m_text_ClaimTip.Node.Active = isBought && state != ReceiveState.Receivable;
        // UnLockDay counts from 0, so 0 reads as day 1 and 2 as day 3. The text for a received
        // gift has no placeholder and leaves the number out.
        m_text_ClaimTip.SetLocalTextFormat(state == ReceiveState.Received ? "已领取" : "礼包解锁后第{0}天领取", TextSheet.UI, row.UnLockDay + 1);
    }
}
