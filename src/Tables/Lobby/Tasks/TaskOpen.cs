namespace GameConfig.External;

public sealed class TaskOpen : BeanBase
{
    [Key]
    public int ID { get; init; }

    public TaskGroupType TaskGroupType { get; init; }

    public int TaskUnlock { get; init; }

    public TaskGroupTriggerType TriggerType { get; init; }

    public int RedotId { get; init; }

    public string StartTime { get; init; } = "";

    public string EndTime { get; init; } = "";

    public int Duration { get; init; }

    public int PointProp { get; init; }

    public int PointTaskId { get; init; }

    public bool IsReset { get; init; }
}
