namespace GameConfig.External;

public sealed class ActivityLimitedCardDrawCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int DurationHours { get; init; }

    public string TileText { get; init; } = "";

    public string DescText { get; init; } = "";

    public string Must1Text { get; init; } = "";

    public string Must2Text { get; init; } = "";

    public string BgRes { get; init; } = "";

    public string BannerRes { get; init; } = "";

    public int UnlockLevel { get; init; }

    public int UnlockChapter { get; init; }

    public int AdsTimes { get; init; }

    public int GemTimes { get; init; }

    public int GemPrize { get; init; }

    public int[] AdsPool { get; init; } = [];

    public int[] GemPool { get; init; } = [];

    public int[] PreviewPool { get; init; } = [];
}
