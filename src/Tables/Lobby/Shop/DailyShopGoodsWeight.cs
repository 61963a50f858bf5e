namespace GameConfig.Struct;

/// <summary>A kind of goods.</summary>
public sealed class DailyShopGoodsWeight : BeanBase
{
    /// <summary>Its place in the list, from 1.</summary>
    public int WeightID { get; init; }

    /// <summary>Its quality.</summary>
    public PropQuality Quality { get; init; }

    /// <summary>Its section of the bag.</summary>
    public BackpackType Type { get; init; }

    /// <summary>What is paid; 0 makes it free.</summary>
    [Row(nameof(Tables.TbExternalPropItem), OrNone = true)]
    public int CostID { get; init; }

    /// <summary>Price of one.</summary>
    public int CostCount { get; init; }

    /// <summary>How likely it is.</summary>
    [Above(0, Or = "it never comes")]
    public int Weight { get; init; } = 1;
}
