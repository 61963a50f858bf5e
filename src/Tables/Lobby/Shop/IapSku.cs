namespace GameConfig.Shop;

/// <summary>A product of the store.</summary>
public sealed class IapSku : BeanBase
{
    [Key]
    [AtLeast(1)]
    public int ID { get; init; }

    /// <summary>Price in dollars.</summary>
    public float USDPrice { get; init; }

    [Unused]
    public float RMBPrice { get; init; }

    /// <summary>Price before the discount; 0 shows none.</summary>
    public float OriginPrice { get; init; }

    /// <summary>Its name at the store.</summary>
    public string Sku { get; init; } = "";

    /// <summary>Its name at the second store.</summary>
    public string IOSSku { get; init; } = "";

    /// <summary>What a purchase gives.</summary>
    public PropInfo[] Props { get; init; } = [];

    /// <summary>What it is called when it is paid for.</summary>
    [Row(nameof(Tables.LocalzationUI), OrNone = true)]
    public string Name { get; init; } = "";
}
