namespace GameConfig.External;

public sealed class TaskSevenDay : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int[] TaskIDArr { get; init; } = [];

    public int StartTime { get; init; }
}
