/*
 * Looks up the task's row and has the main lobby window navigate to the place it names; without a
 * row or that window, nothing happens.
 */
namespace Vexa.Game.Lobby;

/// <summary>Leads to where a task is done.</summary>
public static class TaskHelper
{
    public static void TaskNavigate(int taskId)
    {
        if (TableManager.Instance.Config.TbTaskDetailInfo.GetOrDefault(taskId) is { } row)
            UIManager.Instance.GetWindow<LandscapeMainLobbyView>()?.NavigateWidget((CenterWeigetType)row.CenterWidget, row.Navigate, isAnim: true);
    }
}
