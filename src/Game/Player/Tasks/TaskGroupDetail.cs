using System.Globalization;

namespace Vexa.Game.Player;

/// <summary>Tasks that begin and end together. They follow the calendar, round after round, or run once from the day on which they open.</summary>
public sealed class TaskGroupDetail
{
    private const int RoundsToKeep = 3;

    private readonly List<TaskDetail> taskDetailList = [];
    private Action<bool>? stateAction;
    private bool wasOpen;

    internal TaskGroupDetail(TaskGroupData data)
    {
        Data = data;
        // A new version of the game may know other steps.
        data.TaskList.ForEach(Fit);
        if (data.Phase > 0)
            AddTasks();
        Wake();
    }

    public DateTime StartTime => Data.StartTime <= Now ? Data.StartTime : Data.EarlierStart;

    internal TaskGroupData Data { get; }

    private DateTime EndTime => StartTime + (Data.EndTime - Data.StartTime);

    internal TaskOpen Row => TableManager.Instance.Config.TbTaskOpen[Data.GroupId];

    private static DateTime Now => ServerTimeMgr.Instance.GetNowTime();

    /// <summary>Hears true when a round begins, and false when the last one is over.</summary>
    public void AddStateListener(Action<bool> listener) => stateAction += listener;

    public void RemoveStateListener(Action<bool> listener) => stateAction -= listener;

    public int GetGroupId() => Data.GroupId;

    public int GetPhase() => Data.Phase;

    public bool TaskGroupOpen() => Data.Phase > 0 && StartTime <= Now && Now < EndTime;

    /// <summary>Seconds to the end of the round.</summary>
    public int GetTaskLeftTime() => TaskGroupOpen() ? (int)Math.Min((EndTime - Now).TotalSeconds, int.MaxValue) : 0;

    public int GetReceivableCount() => taskDetailList.Sum(static task => task.GetReceivableCount());

    public TaskDetail? GetTaskDetail(int taskId) => taskDetailList.Find(task => task.GetTaskId() == taskId);

    /// <summary>The task that counts the group's points.</summary>
    public TaskDetail? GetPointTaskDetail() => GetTaskDetail(GetPointTaskId());

    public int GetPointTaskId() => Row.PointTaskId;

    public int GetPointPropId() => Row.PointProp;

    public IEnumerable<TaskDetail> GetExceptPointTask() => taskDetailList.Where(static task => !task.IsPointTask);

    /// <summary>The tasks that are open, as a list shows them: what waits first, what was collected last, and among equals the furthest.</summary>
    public TaskDetail[] GetSortTaskDetails() =>
        [.. GetExceptPointTask().Where(static task => task.IsOpen).OrderByDescending(static task => task.ShownNode.State).ThenByDescending(static task => task.GetShowPrgValue())];

    /// <summary>The round of a group that follows the calendar: from 1, 0 before the first, -1 after the last.</summary>
    internal static int GetTaskPhase(TaskOpen row)
    {
        if (!TryRead(row.StartTime, out var start) || !TryRead(row.EndTime, out var end) || Now < start)
            return 0;
        if (Now >= end)
            return -1;
        return row.Duration <= 0 ? 1 : (int)((Now - start).TotalHours / row.Duration) + 1;
    }

    /// <summary>Begins the next round when its time has come; ends the last one.</summary>
    internal void CheckGroupState()
    {
        if (Row.TriggerType == TaskGroupTriggerType.Event)
        {
            if (Data.Phase == 0 || Data.Phase < 0 && Data.StartTime > Now)
                Begin(1, Now, Now.AddHours(Row.Duration));
            else if (StartTime > Now || StartTime == DateTime.MinValue)
                Data.EarlierStart = Now;
            // Its end is asked and never written down: the clock may be wrong.
            if (TaskGroupOpen() != wasOpen)
            {
                wasOpen = !wasOpen;
                GameDataManager.Instance.TaskModule.SetGroupIdDirty(Data.GroupId);
            }
            return;
        }
        var phase = GetTaskPhase(Row);
        if (phase == Data.Phase)
            return;
        if (phase < 1)
        {
            End();
            return;
        }
        _ = TryRead(Row.StartTime, out var start) & TryRead(Row.EndTime, out var end);
        Begin(phase, start.AddHours(Math.Max(Row.Duration, 0) * (phase - 1.0)), Row.Duration <= 0 ? end : start.AddHours((double)Row.Duration * phase));
    }

    internal void OnTrigger(DataFieldName field, float value, float old)
    {
        if (Row.TriggerType != TaskGroupTriggerType.Event || TaskGroupOpen())
            taskDetailList.ForEach(task => task.OnTrigger(field, value, old));
    }

    /// <summary>Tells the group's badge how many rewards wait.</summary>
    internal void UpdateValue() => RedotMgr.Instance.SetRedNodeState(Row.RedotId, TaskGroupOpen() ? CountWaiting() : 0);

    private static bool TryRead(string text, out DateTime time) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out time);

    /// <summary>Of an event, only the tasks of days that have begun.</summary>
    private int CountWaiting()
    {
        if (Row.TriggerType != TaskGroupTriggerType.Event)
            return GetReceivableCount();
        var open = TableManager.Instance.Config.TbSevenDay.DataList.Where(day => Now > StartTime.AddHours(day.StartTime)).SelectMany(static day => day.TaskIDArr).ToHashSet();
        return taskDetailList.Where(task => task.IsPointTask || open.Contains(task.GetTaskId())).Sum(static task => task.GetReceivableCount());
    }

    private void Begin(int phase, DateTime start, DateTime end)
    {
        var known = Data.FormerRounds.Find(round => round.Phase == phase)?.TaskList ?? [];
        Data.FormerRounds = [.. Data.FormerRounds.Where(round => round.Phase != phase).Append(new TaskRound { Phase = Data.Phase, TaskList = Data.TaskList }).TakeLast(RoundsToKeep)];
        (Data.Phase, Data.StartTime, Data.EndTime, Data.TaskList) = (phase, start, end, known);
        known.ForEach(Fit);
        AddTasks();
        Wake();
        if (GetPointTaskDetail() is { } points)
            GameDataManager.Instance.DataFieldModule.SetDataField(points.Row.DataFields[0], points.GetTaskValues()[0].Value);
        GameDataManager.Instance.TaskModule.SetGroupIdDirty(Data.GroupId);
        stateAction?.Invoke(true);
    }

    private void End()
    {
        Data.Phase = -1;
        Data.TaskList.Clear();
        Wake();
        GameDataManager.Instance.TaskModule.SetGroupIdDirty(Data.GroupId);
        stateAction?.Invoke(false);
    }

    private void AddTasks()
    {
        foreach (var row in TableManager.Instance.Config.TbTaskDetailInfo.DataList.Where(row => row.GroupId == Data.GroupId && Data.TaskList.All(task => task.TaskId != row.ID)))
        {
            Data.TaskList.Add(new TaskData
            {
                TaskId = row.ID,
                Nodes = GetInitTaskNode(row),
                Values = GetInitTaskValues(row),
            });
        }
    }

    /// <summary>Who was further than the last step by now has done it all.</summary>
    private static void Fit(TaskData task)
    {
        var row = TableManager.Instance.Config.TbTaskDetailInfo[task.TaskId];
        var steps = task.Nodes.Concat(task.FormerNodes).OrderByDescending(static node => node.NodeIndex).ToLookup(node => node.NodeIndex < row.NodeInfo.Length);
        task.FormerNodes = [.. steps[false]];
        task.Nodes = row.NodeType == TaskNodeType.Order
            ? [steps[true].FirstOrDefault() ?? new TaskNode { NodeIndex = row.NodeInfo.Length - 1, State = ReceiveState.Received }]
            : GetInitTaskNode(row).ConvertAll(step => steps[true].FirstOrDefault(node => node.NodeIndex == step.NodeIndex) ?? step);
        task.Values = [.. row.DataFields.Select(field => task.Values.Find(known => known.FieldName == field) ?? new TaskValue { FieldName = field })];
    }

    private static List<TaskNode> GetInitTaskNode(TaskDetailInfo row) =>
        [.. Enumerable.Range(0, row.NodeType == TaskNodeType.Order ? 1 : row.NodeInfo.Length).Select(static index => new TaskNode { NodeIndex = index })];

    /// <summary>All counters at 0, but the day on which an event opens is its first.</summary>
    private List<TaskValue> GetInitTaskValues(TaskDetailInfo row) =>
        [.. row.DataFields.Select(field => new TaskValue { FieldName = field, Value = field == DataFieldName.LoginDay && Row.TriggerType == TaskGroupTriggerType.Event ? 1 : 0 })];

    private void Wake()
    {
        taskDetailList.Clear();
        taskDetailList.AddRange(Data.TaskList.Select(task => new TaskDetail(task, this)));
        taskDetailList.ForEach(static task => task.CheckState());
    }
}
