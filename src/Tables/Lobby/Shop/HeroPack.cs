namespace GameConfig.Shop;

/// <summary>A pack around a hero.</summary>
public sealed class HeroPack : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The product, which holds no goods.</summary>
    [Row(nameof(Tables.TbShopSkus))]
    public int ShopID { get; init; }

    /// <summary>Price that is crossed out.</summary>
    public float USDCrossPrice { get; init; }

    [Unused]
    public bool IsShow { get; init; }

    /// <summary>Has a mark.</summary>
    public bool IsHot { get; init; }

    /// <summary>Its title.</summary>
    [Row(nameof(Tables.LocalzationUI))]
    public string EnTitle { get; init; } = "";

    [Unused]
    public string BgSource { get; init; } = "";

    /// <summary>The hero.</summary>
    [Sprite("Icons/Shop")]
    public string HeroSource { get; init; } = "";

    [Unused]
    public string FontColor { get; init; } = "";

    /// <summary>The goods.</summary>
    public PropInfo[] Props { get; init; } = [];
}
