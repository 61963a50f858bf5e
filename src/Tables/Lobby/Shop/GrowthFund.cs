namespace GameConfig.Player;

public sealed class GrowthFund : BeanBase
{
    [Key]
    public int ID { get; init; }

    public PropInfo[][] Rewards { get; init; } = [];

    public int Lv { get; init; }

    public int Type { get; init; }
}
