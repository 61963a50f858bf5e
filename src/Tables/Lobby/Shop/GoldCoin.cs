namespace GameConfig.Shop;

/// <summary>An offer of gold; rows run from 1 without a gap.</summary>
public sealed class GoldCoin : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Free takes of the day: minutes after the last one for an advert, below 0 at once.</summary>
    [Signed]
    public int[] ADGetCDTimeArr { get; init; } = [];

    [Unused]
    public int BuyTimes { get; init; }

    /// <summary>What is paid.</summary>
    [Row(nameof(Tables.TbExternalPropItem))]
    public int CostID { get; init; }

    /// <summary>How much.</summary>
    public int CostCount { get; init; }

    /// <summary>So many hours of patrol gold.</summary>
    [AtLeast(1)]
    public int PatrolCoinHour { get; init; }

    /// <summary>Its picture.</summary>
    [Sprite("Icons/Shop")]
    public int IconSource { get; init; }

    [Unused]
    public string Desc { get; init; } = "";
}
