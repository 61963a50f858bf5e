namespace GameConfig.External;

/// <summary>A reward for all that was ever spent.</summary>
public sealed class CumulativeRewards : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The reward.</summary>
    public PropInfo[] Rewards { get; init; } = [];

    /// <summary>The round to which it belongs; -1 comes again and again after all others.</summary>
    [AtLeast(-1)]
    public int LoopTimes { get; init; }

    /// <summary>Money spent in the round.</summary>
    public float UnlockPrize { get; init; }

    [Unused]
    public int IconID { get; init; }

    [Unused]
    public string Quality { get; init; } = "";
}
