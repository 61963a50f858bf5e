namespace GameConfig.Shop;

/// <summary>A pack of diamonds.</summary>
public sealed class Diamonds : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The product.</summary>
    [Row(nameof(Tables.TbShopSkus))]
    public int ShopID { get; init; }

    [Unused]
    public float RMBPrice { get; init; }

    /// <summary>Diamonds, as shown.</summary>
    public int Count { get; init; }

    /// <summary>Its picture.</summary>
    [Sprite("Icons/Shop")]
    public int IconSource { get; init; }

    [Unused]
    public string Desc { get; init; } = "";
}
