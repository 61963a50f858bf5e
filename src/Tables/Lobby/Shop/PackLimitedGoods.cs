namespace GameConfig.Shop;

/// <summary>A pack of the day, the week or the month.</summary>
public sealed class PackLimitedGoods : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Which of them.</summary>
    public LimitedType Type { get; init; }

    /// <summary>Free for an advert, with the goods of this row.</summary>
    public bool ADGet { get; init; }

    /// <summary>The product of a paid one, which holds the goods.</summary>
    [Row(nameof(Tables.TbShopSkus), OrNone = true)]
    public int ShopID { get; init; }

    /// <summary>Value as a factor: 5 shows "500%".</summary>
    public int More { get; init; }

    /// <summary>The goods.</summary>
    [Length(0, 3)]
    public PropInfo[] Props { get; init; } = [];
}
