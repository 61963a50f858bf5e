namespace GameConfig.Shop;

/// <summary>A pack that is offered for some hours, one after the other.</summary>
public sealed class LimitedPurchasePackage : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Comes when no pack is open.</summary>
    public bool IsFirstActive { get; init; }

    /// <summary>Its title.</summary>
    [Row(nameof(Tables.LocalzationUI))]
    public string ShopName { get; init; } = "";

    /// <summary>Hours that it is open.</summary>
    [Above(0, Or = "it never opens")]
    public int LimitHours { get; init; }

    /// <summary>The product, which holds no goods.</summary>
    [Row(nameof(Tables.TbShopSkus))]
    public int ShopID { get; init; }

    /// <summary>Price that is crossed out.</summary>
    public float USDCrossPrice { get; init; }

    [Unused]
    public string BgSource { get; init; } = "";

    /// <summary>Picture at its side.</summary>
    [Sprite("Icons/Shop", OrNone = true)]
    public string SideSource { get; init; } = "";

    [Unused]
    public string FontColor { get; init; } = "";

    /// <summary>The goods.</summary>
    public PropInfo[] Props { get; init; } = [];

    /// <summary>What comes after a purchase.</summary>
    [Row(nameof(Tables.TbShopLimitedPurchasePackage), OrNone = true)]
    public int PurchaseNext { get; init; }

    /// <summary>What comes when nobody buys.</summary>
    [Row(nameof(Tables.TbShopLimitedPurchasePackage), OrNone = true)]
    public int UnPurchaseNext { get; init; }
}
