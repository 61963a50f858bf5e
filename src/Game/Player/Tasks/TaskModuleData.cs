using GameConfig.Declaring;

namespace Vexa.Game.Player;

/// <summary>The saved tasks.</summary>
public sealed class TaskModuleData : IModuleData
{
    public Dictionary<int, TaskGroupData> GroupDataDic { get; set; } = [];
}

/// <summary>A group of tasks in its present round.</summary>
public sealed class TaskGroupData
{
    public int GroupId { get; set; }

    /// <summary>Counts rounds from 1; 0 before the first, below 0 after the last.</summary>
    public int Phase { get; set; }
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }

    /// <summary>When an event began for a clock that stands before its start: one of the two times is wrong, and nobody knows which.</summary>
    public DateTime EarlierStart { get; set; }
    public List<TaskData> TaskList { get; set; } = [];

    /// <summary>The last rounds that were left, the latest at the end. Whoever comes back to one, because the clock was wrong, goes on there.</summary>
    public List<TaskRound> FormerRounds { get; set; } = [];
}

/// <summary>A round of tasks that was left.</summary>
public sealed class TaskRound
{
    public int Phase { get; set; }
    public List<TaskData> TaskList { get; set; } = [];
}

/// <summary>A task: what it has counted, and how far each of its steps is.</summary>
public sealed class TaskData
{
    [Row(nameof(Tables.TbTaskDetailInfo))]
    public int TaskId { get; set; }
    public List<TaskNode> Nodes { get; set; } = [];

    /// <summary>Steps that the task had in another version of the game: should they come back, nothing is collected twice.</summary>
    public List<TaskNode> FormerNodes { get; set; } = [];
    public List<TaskValue> Values { get; set; } = [];
}

public sealed class TaskNode
{
    public int NodeIndex { get; set; }
    public ReceiveState State { get; set; } = ReceiveState.NotReceive;
}

public sealed class TaskValue
{
    public DataFieldName FieldName { get; set; }
    public float Value { get; set; }
}
