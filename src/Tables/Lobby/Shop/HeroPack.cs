namespace GameConfig.Shop;

public sealed class HeroPack : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int ShopID { get; init; }

    public float USDCrossPrice { get; init; }

    public bool IsShow { get; init; }

    public bool IsHot { get; init; }

    public string EnTitle { get; init; } = "";

    public string BgSource { get; init; } = "";

    public string HeroSource { get; init; } = "";

    public string FontColor { get; init; } = "";

    public PropInfo[] Props { get; init; } = [];
}
