namespace GameConfig.External;

/// <summary>A group of tasks: daily, weekly, main line and the seven days.</summary>
public sealed class TaskOpen : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What it is called in reports.</summary>
    public TaskGroupType TaskGroupType { get; init; }

    /// <summary>The function that opens it; -1 means none.</summary>
    [Row(nameof(Tables.TbFunctionUnlock), OrNone = true)]
    public int TaskUnlock { get; init; } = -1;

    /// <summary>Whether it follows the calendar or runs once.</summary>
    public TaskGroupTriggerType TriggerType { get; init; }

    /// <summary>Its badge.</summary>
    [Row(nameof(Tables.TbRedot))]
    public int RedotId { get; init; }

    /// <summary>Start of the first round.</summary>
    public string StartTime { get; init; } = "";

    /// <summary>End of the last round.</summary>
    public string EndTime { get; init; } = "";

    /// <summary>Hours of a round; below 0 there is only one.</summary>
    [Signed]
    public int Duration { get; init; }

    /// <summary>Item that stands for its points.</summary>
    [Row(nameof(Tables.TbExternalPropItem), OrNone = true)]
    public int PointProp { get; init; }

    /// <summary>The task that counts its points.</summary>
    [Row(nameof(Tables.TbTaskDetailInfo), OrNone = true)]
    public int PointTaskId { get; init; }

    [Unused]
    public bool IsReset { get; init; } = true;
}
