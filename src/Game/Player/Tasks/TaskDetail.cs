namespace Vexa.Game.Player;

/// <summary>A task under way. Its steps come one after the other, or all at once.</summary>
public sealed partial class TaskDetail(TaskData data, TaskGroupDetail group)
{
    private static TaskModule Module => GameDataManager.Instance.TaskModule;

    /// <summary>The step that the task shows.</summary>
    public TaskNode ShownNode => data.Nodes[0];

    /// <summary>Whether the player can do it by now.</summary>
    public bool IsOpen => Row.TaskUnlock == -1 || FunctionUnlockMgr.Instance.IsAction((FunctionType)Row.TaskUnlock);

    public bool IsPointTask => group.GetPointTaskId() == data.TaskId;

    /// <summary>The points of the task's group.</summary>
    public float CurPointValue => group.GetPointTaskDetail()?.FirstValue ?? 0;

    internal TaskDetailInfo Row => TableManager.Instance.Config.TbTaskDetailInfo[data.TaskId];

    private float FirstValue => data.Values[0].Value;

    private TaskNodeInfo ShownStep => Row.NodeInfo[ShownNode.NodeIndex];

    public int GetTaskId() => data.TaskId;

    public IReadOnlyList<TaskNode> GetTaskNodes() => data.Nodes;

    public IReadOnlyList<TaskValue> GetTaskValues() => data.Values;

    public ReceiveState GetNodeState(int index) => data.Nodes[index].State;

    /// <summary>What a step asks of each counter; 0 asks nothing.</summary>
    public TaskValue[] GetNodeCondition(int nodeIndex) =>
        [.. Row.DataFields.Zip(Row.NodeInfo[nodeIndex].Conditions, static (field, value) => new TaskValue { FieldName = field, Value = value })];

    /// <summary>How many rewards wait where the player can see them.</summary>
    public int GetReceivableCount() => IsOpen ? data.Nodes.Count(static node => node.State == ReceiveState.Receivable) : 0;

    /// <summary>What a step gives.</summary>
    public PropInfo[] GetTaskNodeReward(int nodeIndex) =>
        [.. Row.RewardPropId.Zip(Row.NodeInfo[nodeIndex].RewardProp).Where(static reward => reward.Second > 0).Select(static reward => new PropInfo(reward.First, (int)reward.Second))];

    public EquipmentGetParam? GetTaskNodeEquip(int nodeIndex) =>
        Row.RewardEquip.FirstOrDefault(reward => reward.NodeIndex == nodeIndex)?.RewardEquip is { ID: > 0 } equipment ? equipment : null;

    /// <summary>Collects the reward of a step; false when it isn't there to be collected.</summary>
    public bool ReceiveReward(int nodeIndex)
    {
        if (data.Nodes.Find(node => node.NodeIndex == nodeIndex && node.State == ReceiveState.Receivable) is not { } node)
            return false;
        var (props, equipment) = (GetTaskNodeReward(nodeIndex), GetTaskNodeEquip(nodeIndex));
        node.State = ReceiveState.Received;
        CheckNodeState();
        GameDataManager.Instance.AddProp(props);
        if (equipment is not null)
            GameDataManager.Instance.AddEquipment([equipment]);
        TAMgr.Track(TAEventName.repetition_work,
            (TAPropertyName.reason, IsPointTask ? "activity_reward" : "task_reward"), (TAPropertyName.task_type, $"{group.Row.TaskGroupType}"), (TAPropertyName.task_name, $"{Row.TaskType}"),
            (TAPropertyName.item_gain, Array.ConvertAll(props, static prop => new TAStructDefine.ItemInfo(prop))),
            (TAPropertyName.equip_info_arr, equipment is null ? [] : new[] { new TAStructDefine.EquipInfo(equipment.ID, (int)equipment.Quality, equipment.Level, 0) }),
            (TAPropertyName.task_active, CurPointValue));
        return true;
    }

    /// <summary>Takes in that a counter of the player has changed.</summary>
    internal void OnTrigger(DataFieldName field, float value, float old)
    {
        if (data.Values.Find(known => known.FieldName == field) is not { } counted)
            return;
        counted.Value = Row.GetDataType == TaskGroupDataType.Total ? value : counted.Value + value - old;
        CheckNodeState();
    }

    internal void CheckState()
    {
        // What comes one by one goes on to its next step when the last one was collected.
        if (Row.NodeType == TaskNodeType.Order && ShownNode.State == ReceiveState.Received && HasNextNode(ShownNode.NodeIndex))
            data.Nodes[0] = new TaskNode { NodeIndex = ShownNode.NodeIndex + 1 };
        foreach (var node in data.Nodes.Where(node => node.State == ReceiveState.NotReceive && MetTaskConditions(node.NodeIndex)))
            node.State = ReceiveState.Receivable;
    }

    private void CheckNodeState()
    {
        CheckState();
        Module.SetGroupIdDirty(group.GetGroupId());
    }

    private bool HasNextNode(int nodeIndex) => nodeIndex + 1 < Row.NodeInfo.Length;

    private bool MetTaskConditions(int nodeIndex) => CountMet(nodeIndex) >= Row.NodeInfo[nodeIndex].MetCount;

    private int CountMet(int nodeIndex) =>
        data.Values.Zip(Row.NodeInfo[nodeIndex].Conditions).Count(static pair => pair.Second <= 0 || pair.First.Value >= pair.Second);
}
