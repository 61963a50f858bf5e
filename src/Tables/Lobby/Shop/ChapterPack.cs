namespace GameConfig.Shop;

public sealed class ChapterPack : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int ShopID { get; init; }

    public float USDCrossPrice { get; init; }

    public float RMBPrice { get; init; }

    public float RMBCrossPrice { get; init; }

    public string MoreTag { get; init; } = "";

    public string EnTitle { get; init; } = "";

    public string ChTitle { get; init; } = "";

    public int BgSource { get; init; }

    public string FontColor { get; init; } = "";

    public PropInfo[] Props { get; init; } = [];
}
