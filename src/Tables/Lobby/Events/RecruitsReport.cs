namespace GameConfig.Player;

public sealed class RecruitsReport : BeanBase
{
    [Key]
    public int ID { get; init; }

    public PropInfo[][] Rewards { get; init; } = [];
}
