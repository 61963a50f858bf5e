namespace GameConfig.Shop;

public sealed class LimitedPurchasePackage : BeanBase
{
    [Key]
    public int ID { get; init; }

    public bool IsFirstActive { get; init; }

    public string ShopName { get; init; } = "";

    public int LimitHours { get; init; }

    public int ShopID { get; init; }

    public float USDCrossPrice { get; init; }

    public string BgSource { get; init; } = "";

    public string SideSource { get; init; } = "";

    public string FontColor { get; init; } = "";

    public PropInfo[] Props { get; init; } = [];

    public int PurchaseNext { get; init; }

    public int UnPurchaseNext { get; init; }
}
