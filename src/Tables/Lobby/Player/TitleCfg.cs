namespace GameConfig.External;

/// <summary>A title to wear.</summary>
[Distinct(nameof(Name), nameof(FaceIcon))]
public sealed class TitleCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The badge.</summary>
    [Sprite("Icons/Title")]
    public string BgIcon { get; init; } = "";

    [Unused]
    public string FaceIcon { get; init; } = "";

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Name { get; init; } = "";

    /// <summary>Backdrop in lists.</summary>
    [Sprite("Icons/Title")]
    public string Bg2 { get; init; } = "";

    /// <summary>What it promises.</summary>
    public Struct.Attribute Attributes { get; init; } = new();

    /// <summary>What it takes.</summary>
    public RoadLimit[] UnlockLimit { get; init; } = [];
}
