namespace GameConfig.Struct;

/// <summary>A discount.</summary>
public sealed class DailyShopDiscountWeight : BeanBase
{
    /// <summary>Its place in the list, from 1.</summary>
    public int WeightID { get; init; }

    /// <summary>Share taken off: 0.2 is 20 percent.</summary>
    [Share(0.9)]
    public float Discount { get; init; }

    /// <summary>The picture behind its number; 0 for the usual one.</summary>
    [Sprite("Icons/Shop", OrNone = true)]
    public int TagSource { get; init; }

    /// <summary>How likely it is.</summary>
    [Above(0, Or = "it never comes")]
    public int Weight { get; init; } = 1;
}
