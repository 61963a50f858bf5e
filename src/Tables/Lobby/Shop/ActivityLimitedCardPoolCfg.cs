namespace GameConfig.External;

/// <summary>What such a draw may give.</summary>
public sealed class ActivityLimitedCardPoolCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The items.</summary>
    [Filled]
    public RandomPropWeight[] PropWeight { get; init; } = [];
}
