namespace GameConfig.External;

/// <summary>How a condition of the road is explained.</summary>
public sealed class RoadTaskCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The condition.</summary>
    public RoadLimit Limit { get; init; } = new();

    /// <summary>What is to be done, with a place for the number.</summary>
    [JsonPropertyName("desc")]
    [Row(nameof(Tables.LocalzationCommon))]
    public string Desc { get; init; } = "";

    /// <summary>The place to which the button leads.</summary>
    public NavigateType Navigate { get; init; }

    /// <summary>The tab.</summary>
    public int CenterWidget { get; init; }
}
