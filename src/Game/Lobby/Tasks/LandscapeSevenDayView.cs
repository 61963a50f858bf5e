/*
 * Shows the tasks of one chosen day out of a single task group, with a point bar over all days.
 * The tabs set the field day and repaint; Refresh and ShowTime then compare that day's start with
 * the server's time. Each second OnSecond closes the window if the group is no longer open, or
 * else updates the clock, and the list as well while the chosen day is still waited for.
 */
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>The tasks of a player's first seven days, each day's own, and the eight chests that all of them fill.</summary>
public partial class LandscapeSevenDayView : DialogView
{
    private const int SevenDays = 4;

    private int day;

    private static TaskGroupDetail? Group => GameDataManager.Instance.TaskModule.GetGroupDetailById(SevenDays);

    /// <summary>
    /// Each read builds a new array. Its order must be that of the tabs, since day indexes it
    /// directly.
    /// </summary>
    private static TaskSevenDay[] Days => [.. TableManager.Instance.Config.TbSevenDay.DataList];

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        this.OnTab(m_go_Tabs, chosen =>
        {
            day = chosen;
            Refresh();
            m_tf_Content.GetAbove<ScrollView>()!.VerticalPosition = 1;
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PaintWith(Refresh, GameDataManager.Instance.TaskModule);
        AddUITimer(1, OnSecond, isLoop: true);
        // Today gives 0 when no later day has begun, and day starts at 0, so the first tab needs
        // no choosing.
        if (Today() is > 0 and var today)
            m_go_Tabs.ChooseTab(today);
    }

    /// <summary>The place of the last day that has begun.</summary>
    private static int Today() => Group is { } group
        ? Math.Max(0, Array.FindLastIndex(Days, row => LeftUntil(group, row) <= 0))
        : 0;

    /// <summary>
    /// Seconds until the day begins, zero or less once it has. The row counts hours from the
    /// group's start: with 24 there and 23 hours gone, 3600 are left. The cast drops fractions, so
    /// a day opens within its last second.
    /// </summary>
    private static int LeftUntil(TaskGroupDetail group, TaskSevenDay row) => (int)(group.StartTime.AddHours(row.StartTime) - Online.ServerTimeMgr.Instance.GetNowTime()).TotalSeconds;

    /// <summary>
    /// Ids for which the group has no task are dropped by OfType.
    /// </summary>
    private static IEnumerable<TaskDetail> TasksOf(TaskGroupDetail group, TaskSevenDay row) => row.TaskIDArr.Select(group.GetTaskDetail).OfType<TaskDetail>().Where(static task => task.IsOpen);

    private void Refresh()
    {
        // Comes before the early return, so the texts are updated even when there are no points to
        // show.
        ShowTime();
        if (Group is not { } group || group.GetPointTaskDetail() is not { } points)
            return;
        TaskPoints.Show(this, points, m_text_PointCount, m_img_PointBar, m_go_Boxes);
        foreach (var (tab, row) in m_go_Tabs.Children.Zip(Days))
            tab.Find("News")!.Active = LeftUntil(group, row) <= 0 && TasksOf(group, row).Any(static task => task.GetReceivableCount() > 0);
        // A day not yet begun keeps its list empty; its tab shows no news either.
        var isOpen = LeftUntil(group, Days[day]) <= 0;
        ShowRow<TaskItemWidget, TaskDetail>(m_tf_Content, isOpen ? TasksOf(group, Days[day]) : [], static (row, task) => row.Show(task));
    }

    /// <summary>After the seventh day there is nothing left to see.</summary>
    private void OnSecond()
    {
        // A missing group closes the window too. While the waiting text is up, the whole view is
        // refreshed, so the tasks appear as soon as the wait runs out.
        if (Group?.TaskGroupOpen() != true)
            Close();
        else if (m_text_Wait.Node.Active)
            Refresh();
        else
            ShowTime();
    }

    private void ShowTime()
    {
        if (Group is not { } group)
            return;
        m_text_LeftTime.Text = LocalizationMgr.Instance.GetText("挑战结束倒计时：", TextSheet.UI) + GameUITool.FormatTime(group.GetTaskLeftTime(), isFull: true, isDay: true);
        var left = LeftUntil(group, Days[day]);
        m_text_Wait.Node.Active = left > 0;
        if (left > 0)
            m_text_Wait.SetLocalTextFormat("{0}后开启", TextSheet.UI, GameUITool.FormatTime(left, isFull: true, isDay: true));
    }
}
