/*
 * Paints one task from its shown node, whose state decides which of the receive button, the go
 * button and the received mark is visible. Show must run before a button is tapped, as both
 * handlers use the task it stores.
 */
namespace Vexa.Game.Lobby;

/// <summary>A task: how far it is, what it brings, and the way to where it is done.</summary>
public sealed partial class TaskItemWidget : UIWindowWidget
{
    private TaskDetail task = null!;

    public void Show(TaskDetail shown)
    {
        task = shown;
        var (state, rewards) = (shown.ShownNode.State, shown.GetTaskNodeReward(shown.ShownNode.NodeIndex));
        // Diamonds are added up, but only the first other reward is shown: 10 and 20 diamonds with
        // 5 of something else read as 30 and 5.
        var diamonds = rewards.Where(static reward => reward.PropID == (int)PropDefine.Diamonds).Sum(static reward => reward.Count);
        var other = rewards.FirstOrDefault(static reward => reward.PropID != (int)PropDefine.Diamonds);
        m_go_Gem.Active = m_text_RewardCount.Node.Active = diamonds > 0;
        m_text_RewardCount.Text = $"{diamonds}";
        m_img_Icon.Node.Active = m_text_PointCount.Node.Active = other is not null;
        if (other is not null)
            (m_img_Icon.Sprite, m_text_PointCount.Text) = (IconMgr.Instance.Equip.Get(EquipmentHelper.GetIconID(other.PropID, PropQuality.White)), $"{other.Count}");
        m_text_Prg.Text = shown.GetShowPrgStr();
        m_img_Prg.FillAmount = Math.Clamp(shown.GetShowPrgValue(), 0, 1);
        m_text_Desc.Text = shown.GetTaskDescStr();
        m_go_Ready.Active = m_btn_Receive.Node.Active = state == ReceiveState.Receivable;
        m_btn_GoNow.Node.Active = state == ReceiveState.NotReceive;
        m_go_Received.Active = state == ReceiveState.Received;
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Receive.Clicked.Add(OnReceive);
        m_btn_GoNow.Clicked.Add(OnGoNow);
    }

    private void OnReceive()
    {
        // The node is read again at the tap, and the reward window opens only if the claim
        // succeeds.
        if (task.ReceiveReward(task.ShownNode.NodeIndex))
            UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }

    private void OnGoNow()
    {
        // The task window closes before the lobby behind it navigates; without an owner,
        // navigation still goes ahead.
        OwnerWindow?.Close();
        TaskHelper.TaskNavigate(task.GetTaskId());
    }
}
