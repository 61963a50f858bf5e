namespace GameConfig.External;

public sealed class CumulativeRewards : BeanBase
{
    [Key]
    public int ID { get; init; }

    public PropInfo[] Rewards { get; init; } = [];

    public int LoopTimes { get; init; }

    public float UnlockPrize { get; init; }

    public int IconID { get; init; }

    public string Quality { get; init; } = "";
}
