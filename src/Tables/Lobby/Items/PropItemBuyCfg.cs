namespace GameConfig.External;

/// <summary>An item that can be bought in any number; the key is the item.</summary>
public sealed class PropItemBuyCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Price of one; only the first entry counts.</summary>
    [Filled]
    public PropInfo[] PriceItem { get; init; } = [];

    /// <summary>Smallest number.</summary>
    [AtLeast(1)]
    [NotAbove(nameof(BuyMax))]
    public int BuyMin { get; init; } = 1;

    /// <summary>Largest number.</summary>
    public int BuyMax { get; init; } = 1;

    /// <summary>What a press on plus or minus changes.</summary>
    [AtLeast(1)]
    public int Step { get; init; } = 1;

    /// <summary>What the buyer should know.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Desc { get; init; } = "";
}
