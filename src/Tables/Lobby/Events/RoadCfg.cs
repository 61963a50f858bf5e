namespace GameConfig.External;

/// <summary>A stage of the road that leads through the game.</summary>
public sealed class RoadCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Title { get; init; } = "";

    [Unused]
    public int[] Unlock { get; init; } = [];

    /// <summary>What it opens, line by line.</summary>
    [Row(nameof(Tables.LocalzationUI))]
    public string[] TaskDesc { get; init; } = [];

    /// <summary>Its chest.</summary>
    public PropInfo[] Reward { get; init; } = [];

    /// <summary>What it takes.</summary>
    [JsonPropertyName("limit")]
    public RoadLimit[] Limit { get; init; } = [];
}
