namespace GameConfig.Struct;

/// <summary>An amount.</summary>
public sealed class DailyShopCountWeight : BeanBase
{
    /// <summary>Its place in the list, from 1.</summary>
    public int WeightID { get; init; }

    /// <summary>How many are sold together.</summary>
    [AtLeast(1)]
    public int Count { get; init; } = 1;

    /// <summary>How likely it is.</summary>
    [Above(0, Or = "it never comes")]
    public int Weight { get; init; } = 1;
}
