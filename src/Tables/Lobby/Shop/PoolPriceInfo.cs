namespace GameConfig.Struct;

/// <summary>A price for some draws.</summary>
public sealed class PoolPriceInfo : BeanBase
{
    /// <summary>Draws.</summary>
    [AtLeast(1)]
    public int Times { get; init; } = 1;

    /// <summary>What is paid.</summary>
    [Row(nameof(Tables.TbExternalPropItem))]
    public int CostID { get; init; }

    /// <summary>How much.</summary>
    public int CostCount { get; init; }

    /// <summary>A gift for draws that an advert pays.</summary>
    [Row(nameof(Tables.TbExternalPropItem), OrNone = true)]
    public int GiftsID { get; init; }

    /// <summary>How much of it.</summary>
    public int GiftsCount { get; init; }
}
