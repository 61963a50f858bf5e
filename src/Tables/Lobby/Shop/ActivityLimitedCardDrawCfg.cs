namespace GameConfig.External;

/// <summary>A draw that is open for some days; the key is the activity.</summary>
public sealed class ActivityLimitedCardDrawCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Hours that it is open.</summary>
    public int DurationHours { get; init; }

    /// <summary>Its title.</summary>
    [Row(nameof(Tables.LocalzationUI))]
    public string TileText { get; init; } = "";

    /// <summary>What it is.</summary>
    [Row(nameof(Tables.LocalzationUI))]
    public string DescText { get; init; } = "";

    /// <summary>How far the first promise is, with a place for the number.</summary>
    [Row(nameof(Tables.LocalzationUI))]
    public string Must1Text { get; init; } = "";

    /// <summary>How far the second promise is, with a place for the number.</summary>
    [Row(nameof(Tables.LocalzationUI))]
    public string Must2Text { get; init; } = "";

    /// <summary>Its background.</summary>
    [Sprite("Icons/Shop")]
    public string BgRes { get; init; } = "";

    /// <summary>Its picture.</summary>
    [Sprite("Icons/Shop")]
    public string BannerRes { get; init; } = "";

    /// <summary>Player level that it needs.</summary>
    public int UnlockLevel { get; init; }

    /// <summary>Stage that it needs.</summary>
    [Row(nameof(Tables.TbAreaChapter), OrNone = true)]
    public int UnlockChapter { get; init; }

    /// <summary>Draws for adverts.</summary>
    public int AdsTimes { get; init; }

    /// <summary>Draws for diamonds.</summary>
    public int GemTimes { get; init; }

    /// <summary>Price of one.</summary>
    public int GemPrize { get; init; }

    /// <summary>Pairs: up to this draw, this pool.</summary>
    public int[] AdsPool { get; init; } = [];

    /// <summary>The same for diamonds.</summary>
    public int[] GemPool { get; init; } = [];

    /// <summary>Pools that the preview lists.</summary>
    [Row(nameof(Tables.TbActivityLimitedCardPool))]
    public int[] PreviewPool { get; init; } = [];
}
