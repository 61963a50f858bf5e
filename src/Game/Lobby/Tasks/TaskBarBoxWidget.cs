using GameConfig.Enum;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

/// <summary>A chest on the way: shut, lit when it can be opened, or open. A tap on a shut one tells what is in it.</summary>
public sealed partial class TaskBarBoxWidget : UIWindowWidget
{
    private TaskDetail task = null!;
    private int nodeIndex;

    public void Show(TaskDetail points, int step)
    {
        (task, nodeIndex) = (points, step);
        var state = points.Nodes[step].State;
        m_text_Count.Text = $"{points.GetNodeConditionValueArr()[step]:0.##}";
        m_go_Light.Active = state == ReceiveState.Receivable;
        m_go_BoxOpen.Active = state == ReceiveState.Received;
        m_go_BoxShut.Active = state != ReceiveState.Received;
    }

    protected override void OnRegisterEvent() => m_btn_Box.Clicked.Add(OnBox);

    private void OnBox()
    {
        if (task.ReceiveReward(nodeIndex))
            UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        else if (task.Nodes[nodeIndex].State == ReceiveState.NotReceive)
            GameDataManager.ShowInfoPropBubble(
                m_btn_Box.Node.Position, task.GetTaskNodeReward(nodeIndex).Select(static reward => KeyValuePair.Create(reward.PropID, reward.Count)));
    }
}
