/*
 * Shows a single task and leads the player to it. SetTaskDetail keeps the task and fills in title,
 * description and rewards; the Go button reads the kept task when it is tapped.
 */
namespace Vexa.Game.Lobby;

/// <summary>One task: what it asks for, how far it is, what it brings, and the way there.</summary>
public sealed partial class LandscapeTaskDescView : DialogView
{
    private TaskDetail? taskDetail;

    public override bool IsFullScreen => false;

    public void SetTaskDetail(TaskDetail task)
    {
        taskDetail = task;
        m_text_title1.SetLocalText(task.Row.TaskType switch
        {
            TaskType.OpenStarChest => "开启宝箱",
            TaskType.BossKill => "击杀首领",
            TaskType.ChapterPass => "通过关卡",
            _ => "主线任务",
        });
        // A progress of 1 or more counts as done and takes the good tint; 0.5 takes the other.
        m_text_desc.Text = $"{task.GetTaskDescStr()}  ({GameUITool.GetColorTagStr(task.GetShowPrgValue() >= 1 ? Tints.Good : "FF8A70", task.GetShowPrgStr())})";
        this.ShowRewards(m_go_ItemParent, task.GetTaskNodeReward(task.ShownNode.NodeIndex));
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_Go.Clicked.Add(() =>
        {
            Close();
            // Without a task, the button only closes the window.
            if (taskDetail is not null)
                TaskHelper.TaskNavigate(taskDetail.GetTaskId());
        });
    }
}
