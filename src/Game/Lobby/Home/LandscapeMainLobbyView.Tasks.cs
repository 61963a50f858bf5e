/*
 * Shows the first main line task that is not yet received, and lets one button either take its
 * reward or open the task window. MainTask is worked out anew at each refresh and each click, so
 * no task is kept between them.
 */
namespace Vexa.Game.Lobby;

/// <summary>The next step of the main line. It lights up when there is something to take.</summary>
public partial class LandscapeMainLobbyView
{
    private const int MainLine = 3;

    /// <summary>
    /// Null when the group is missing or each of its tasks has been received; callers must allow
    /// for both.
    /// </summary>
    private static TaskDetail? MainTask => Player.TaskModule.GetGroupDetailById(MainLine)?.GetSortTaskDetails().FirstOrDefault(static task => task.ShownNode.State != ReceiveState.Received);

    private void RefreshTaskUIInfo()
    {
        // A locked task function hides the panel just as a finished main line does.
        var task = Unlocks.IsUnlocked(FunctionType.Task) ? MainTask : null;
        m_go_TaskContent.Active = task is not null;
        if (task is null)
            return;
        var isDone = task.GetReceivableCount() > 0;
        m_go_TaskHeightLight.Active = isDone;
        m_text_TaskInfo1.Text = $"{task.GetTaskDescStr()}\n{GameUITool.GetColorTagStr(isDone ? "A8F58C" : "FFD982", task.GetShowPrgStr())}";
    }

    private void OnTaskBtnClick()
    {
        if (MainTask is not { } task)
            return;
        // ReceiveReward is tried only when something can be taken; if it fails, the task window
        // opens instead.
        if (task.GetReceivableCount() > 0 && task.ReceiveReward(task.ShownNode.NodeIndex))
            UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        else
            UIManager.Instance.ShowWindow<LandscapeMainTaskView>(static view => view.ShowStory());
        // Taking a reward can make another task the first one.
        RefreshTaskUIInfo();
    }
}
