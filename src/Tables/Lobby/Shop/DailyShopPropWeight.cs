namespace GameConfig.Struct;

/// <summary>Something on sale.</summary>
public sealed class DailyShopPropWeight : BeanBase
{
    /// <summary>Its place in the list, from 1.</summary>
    public int WeightID { get; init; }

    /// <summary>Its quality.</summary>
    public PropQuality Quality { get; init; }

    /// <summary>Its section of the bag.</summary>
    public BackpackType Type { get; init; }

    /// <summary>The item.</summary>
    [Row(nameof(Tables.TbExternalPropItem))]
    public int PropID { get; init; }

    /// <summary>How likely it is.</summary>
    [Above(0, Or = "it never comes")]
    public int Weight { get; init; } = 1;
}
