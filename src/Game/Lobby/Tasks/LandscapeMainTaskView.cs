/*
 * Shows one of three task groups at a time and lets the player turn between them by tab. The
 * chosen place is kept in curShowIndex, which only Turn writes; Group derives the group from it on
 * each read, so Refresh and ShowTime work on whatever tab was turned to last. Tabs lead to Turn,
 * OnVisible picks the tab to begin with, and a timer of one second keeps the countdown going
 * between repaints.
 */
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>The tasks of the day, of the week and of the story, and the chests on the way that the first two fill.</summary>
public partial class LandscapeMainTaskView : DialogView
{
    private const int Story = 2;

    /// <summary>
    /// Titles, badges and tabs share one order, and a place plus one is the group's id: the story,
    /// at place 2, is group 3. A change to one needs the same change in the others.
    /// </summary>
    private static readonly string[] switchName = ["日常", "周常", "主线"];
    private static readonly RedotMgr.RedPathType[] badges = [RedotMgr.RedPathType.DaiyTaskBtn, RedotMgr.RedPathType.WeeklyTaskBtn, RedotMgr.RedPathType.CareerTaskBtn];

    private int curShowIndex;

    private static TaskModule Tasks => GameDataManager.Instance.TaskModule;

    private TaskGroupDetail? Group => Tasks.GetGroupDetailById(curShowIndex + 1);

    /// <summary>Turns to the story, whatever waits elsewhere.</summary>
    public void ShowStory() => m_go_Tabs.ChooseTab(Story);

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        this.OnTab(m_go_Tabs, Turn);
        m_go_Tests.Active = DeveloperTools.IsOn;
        m_btn_TestAdd.Clicked.Add(static () => GameDataManager.Instance.AddDataField(DataFieldName.DailyTaskPoint, 1));
        m_btn_TestAdd1.Clicked.Add(static () => GameDataManager.Instance.AddDataField(DataFieldName.LoginDay, 1));
        m_btn_TestAdd2.Clicked.Add(static () => GameDataManager.Instance.AddDataField(DataFieldName.UpgradeEquipment, 1));
        m_btn_TestAdd3.Clicked.Add(static () => GameDataManager.Instance.AddDataField(DataFieldName.PartakeMainLine, 1));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        for (var i = 0; i < badges.Length; i++)
            RedotMgr.Instance.CreatRedPoint(this, m_go_Tabs.Children[i], badges[i]);
        PaintWith(Refresh, Tasks);
        AddUITimer(1, ShowTime, isLoop: true);
    }

    /// <summary>Begins where something waits.</summary>
    protected override void OnVisible()
    {
        base.OnVisible();
        // A missing group compares as false, and place 0 is also the answer when nothing waits. If
        // only the weekly group has rewards, this gives 1.
        var waiting = Enumerable.Range(0, switchName.Length).FirstOrDefault(static place => Tasks.GetGroupDetailById(place + 1)?.GetReceivableCount() > 0);
        // On first opening both can be 0, so no tab would change; Turn is then called directly, or
        // the title would stay unset.
        if (waiting != curShowIndex)
            m_go_Tabs.ChooseTab(waiting);
        else
            Turn(waiting);
    }

    private void Turn(int place)
    {
        curShowIndex = place;
        m_text_Title.SetLocalText(switchName[place]);
        Refresh();
        ShowTime();
        // The scroll place is set only on turning, not in Refresh, so a repaint does not move the
        // list under the player's finger.
        foreach (var panel in new[] { m_go_CenterPanel, m_go_AchievePanel })
            panel.Get<ScrollView>()!.VerticalPosition = 1;
    }

    private void Refresh()
    {
        // A group without a point task, or no group at all, gets the other panel, with neither bar
        // nor countdown.
        var points = Group?.GetPointTaskDetail();
        m_go_PointBar.Active = m_text_LeftTime.Node.Active = points is not null;
        m_go_CenterPanel.Active = points is not null;
        m_go_AchievePanel.Active = points is null;
        if (points is not null)
        {
            m_img_PointIcon.Sprite = IconMgr.Instance.Equip.Get(Group!.GetPointPropId());
            TaskPoints.Show(this, points, m_text_PointCount, m_img_PointBar, m_go_Boxes);
        }
        ShowRow<TaskItemWidget, TaskDetail>(points is null ? m_tf_AchieveContent : m_tf_Content, Group?.GetSortTaskDetails() ?? [], static (row, task) => row.Show(task));
    }

    private void ShowTime()
    {
        if (Group is { } group)
            m_text_LeftTime.Text = LocalizationMgr.Instance.GetText("刷新倒计时：", TextSheet.UI) + GameUITool.FormatTime(group.GetTaskLeftTime(), isFull: true, isDay: true);
    }
}
