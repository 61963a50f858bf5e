namespace GameConfig.External;

/// <summary>Rewards of a ranking.</summary>
public sealed class RankCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The ranking.</summary>
    [JsonPropertyName("rankType")]
    public int RankType { get; init; }

    /// <summary>The first and the last of its places. The back end pays by them.</summary>
    [JsonPropertyName("rankNum")]
    [Length(2)]
    public int[] RankNum { get; init; } = [];

    /// <summary>The places, as shown.</summary>
    [JsonPropertyName("rankTitle")]
    public string RankTitle { get; init; } = "";

    /// <summary>Their reward.</summary>
    [JsonPropertyName("reward")]
    public PropInfo[] Reward { get; init; } = [];
}
