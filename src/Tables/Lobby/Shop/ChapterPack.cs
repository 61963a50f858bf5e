namespace GameConfig.Shop;

/// <summary>A pack that comes with a chapter; the key is the chapter.</summary>
public sealed class ChapterPack : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The product, which holds the goods.</summary>
    [Row(nameof(Tables.TbShopSkus))]
    public int ShopID { get; init; }

    /// <summary>Price that is crossed out.</summary>
    public float USDCrossPrice { get; init; }

    [Unused]
    public float RMBPrice { get; init; }

    [Unused]
    public float RMBCrossPrice { get; init; }

    /// <summary>A tag such as "500%".</summary>
    public string MoreTag { get; init; } = "";

    [Unused]
    public string EnTitle { get; init; } = "";

    /// <summary>Its title, with a place for the number.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string ChTitle { get; init; } = "";

    [Unused]
    public int BgSource { get; init; }

    [Unused]
    public string FontColor { get; init; } = "";

    [Unused]
    public PropInfo[] Props { get; init; } = [];
}
