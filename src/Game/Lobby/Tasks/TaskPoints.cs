using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>The points that a group's tasks bring, and the chests on the way that they fill.</summary>
internal static class TaskPoints
{
    public static void Show(UIWindow window, TaskDetail points, Label count, Image bar, Node boxes)
    {
        var steps = points.GetNodeConditionValueArr();
        count.Text = $"{points.Progress.Value:0.##}";
        bar.FillAmount = Math.Clamp(points.Progress.Value / steps[^1], 0, 1);
        for (var i = 0; i < steps.Length; i++)
        {
            var (step, box) = (i, boxes.Children[i]);
            window.WidgetOn<TaskBarBoxWidget>(box).Show(steps[i], points.GetNodeState(i), () => OpenBox(points, step, box.Position));
        }
    }

    /// <summary>A shut chest says what is in it; of a weapon, all that it can do.</summary>
    private static void OpenBox(TaskDetail points, int step, Vector3 place)
    {
        if (points.ReceiveReward(step))
            UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        else if (points.GetNodeState(step) != ReceiveState.NotReceive)
            return;
        else if (points.GetTaskNodeEquip(step) is { } piece)
            ShowPropMgr.Instance.ShowProp(ShowPropType.EquipmentShow, piece.ID, piece.Quality, piece.Level);
        else
            GameDataManager.ShowInfoPropBubble(place, points.GetTaskNodeReward(step));
    }
}
