/*
 * Shows the sign-in calendar: today's gift, a cell for each day, and the chests along a progress
 * bar. The module behind Calendar holds all the state; Refresh paints from it through StateOf and
 * ChestOf, and the taps go back to it through TryGetReward and CostBigRewardDayListCount. A
 * subclass may override Days to show other cells, while the bar and the chests still follow the
 * whole calendar.
 */
namespace Vexa.Game.Lobby;

/// <summary>A gift for each day on which the player comes, and a chest after every fifth.</summary>
public partial class LandscapeMainNewSignInView : PopupView
{
    private const int Across = 5;

    /// <summary>Rows that are not in sight at the beginning.</summary>
    private const float HiddenRows = 4;

    private static MainSignInModule Calendar => GameDataManager.Instance.MainSignInModule;

    /// <summary>Today, or tomorrow when today's gift was taken.</summary>
    protected static int Day => Math.Min(Calendar.GetCanClaimDay(), MainSignInModule.DayRewardCountLimit);

    /// <summary>The days whose gifts it shows.</summary>
    protected virtual IEnumerable<int> Days => Enumerable.Range(1, MainSignInModule.DayRewardCountLimit);

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        // Day is worked out at the click, so the button follows the calendar while the window
        // stays open.
        m_btn_qiandao.Clicked.Add(static () => LandscapePropRewardView.ShowIf(Calendar.TryGetReward(Day)));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PaintWith(Refresh, Calendar);
        // Day - 1 is divided in whole numbers, which gives the row: day 12 is in row 2, and 1 - 2
        // / 4 scrolls to 0.5. Day 1 gives 1, the top, and rows from 4 on give 0.
        m_scroll_Days.VerticalPosition = 1 - Math.Clamp((Day - 1) / Across / HiddenRows, 0, 1);
        AddUITimer(1, ShowTime, isLoop: true);
        ShowTime();
    }

    /// <summary>
    /// IsClaimReward is true while the gift is still to be had, so its negation means taken.
    /// </summary>
    private static GiftState StateOf(int day) =>
        !Calendar.IsClaimReward(day) ? GiftState.Taken : Calendar.IsCanClaimReward(day) ? GiftState.Ready : GiftState.Ahead;

    private static ReceiveState ChestOf(int day) =>
        Calendar.IsRewardBigReward(day) ? ReceiveState.Received : Calendar.CanTakeBigReward(day) ? ReceiveState.Receivable : ReceiveState.NotReceive;

    private static void OpenChest(int day)
    {
        if (ChestOf(day) == ReceiveState.NotReceive)
            GameDataManager.ShowMessageTip("现在还不能领取！");
        else
            LandscapePropRewardView.ShowIf(Calendar.CostBigRewardDayListCount(day));
    }

    private void Refresh()
    {
        // Counts the days for which IsClaimReward is false, the same reading as in StateOf.
        var (gift, taken) = (Calendar.GetRewardInfo(Day), Enumerable.Range(1, MainSignInModule.DayRewardCountLimit).Count(static day => !Calendar.IsClaimReward(day)));
        m_text_Day.Text = $"{Day}";
        m_img_Gift.Sprite = IconMgr.Instance.Equip.Get(EquipmentHelper.GetIconID(gift.PropID, PropQuality.White));
        m_text_Count.Text = GameUITool.GetCountText(gift.Count);
        m_btn_qiandao.SetButtonInteractable(Calendar.IsCanClaimReward(Day));
        m_text_Taken.Text = $"{taken}/{MainSignInModule.DayRewardCountLimit}";
        m_img_Bar.FillAmount = (float)taken / MainSignInModule.DayRewardCountLimit;
        for (var i = 0; i < m_go_Chests.Children.Count; i++)
        {
            // Chests stand at multiples of BigRewardEvery, so the third child, with i = 2, belongs
            // to day 3 * BigRewardEvery.
            var day = MainSignInModule.BigRewardEvery * (i + 1);
            WidgetOn<TaskBarBoxWidget>(m_go_Chests.Children[i]).Show(day, ChestOf(day), () => OpenChest(day));
        }
        ShowRow<GiftCellWidget, int>(m_tf_itemRoot, Days, static (cell, day) => cell.Show(
            Calendar.GetRewardInfo(day), StateOf(day), LocalizationMgr.Instance.GetTextFormat("第{0}天", TextSheet.UI, day), () => LandscapePropRewardView.ShowIf(Calendar.TryGetReward(day))));
    }

    private void ShowTime() => m_text_timeCountDown.Text =
        LocalizationMgr.Instance.GetText("刷新倒计时：", TextSheet.UI) + GameUITool.FormatTime((int)ServerTimeMgr.Instance.GetDayLeftTime().TotalSeconds, isFull: true);
}
