namespace GameConfig.Shop;

/// <summary>A reward for buying on several days; rows run from 1 without a gap.</summary>
public sealed class AccChargeDay : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Number of days.</summary>
    [AtLeast(1)]
    public int Day { get; init; }

    /// <summary>The reward.</summary>
    [Filled]
    public PropInfo[] Props { get; init; } = [];
}
