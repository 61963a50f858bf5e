namespace GameConfig.External;

public sealed class ActivitiesCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public bool Enabled { get; init; }

    public ActiveType ActiveType { get; init; }

    public int DurationHours { get; init; }
}
