namespace GameConfig.Shop;

public sealed class IapSku : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float USDPrice { get; init; }

    public float RMBPrice { get; init; }

    public float OriginPrice { get; init; }

    public string Sku { get; init; } = "";

    public string IOSSku { get; init; } = "";

    public PropInfo[] Props { get; init; } = [];

    public string Name { get; init; } = "";
}
