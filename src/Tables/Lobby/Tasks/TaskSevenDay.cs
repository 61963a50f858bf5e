namespace GameConfig.External;

/// <summary>One of the seven days.</summary>
public sealed class TaskSevenDay : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its tasks.</summary>
    [Row(nameof(Tables.TbTaskDetailInfo))]
    public int[] TaskIDArr { get; init; } = [];

    /// <summary>Hours after the start of the event.</summary>
    public int StartTime { get; init; }
}
