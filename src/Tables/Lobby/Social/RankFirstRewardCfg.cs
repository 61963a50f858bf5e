namespace GameConfig.External;

/// <summary>A reward for the first player who gets somewhere.</summary>
public sealed class RankFirstRewardCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The ranking.</summary>
    [JsonPropertyName("rankType")]
    public int RankType { get; init; }

    /// <summary>What is to be reached.</summary>
    [JsonPropertyName("title")]
    [Row(nameof(Tables.LocalzationCommon))]
    public string Title { get; init; } = "";

    [Unused]
    [JsonPropertyName("refrshType")]
    public int RefrshType { get; init; }

    /// <summary>With the ranking it names the record.</summary>
    [JsonPropertyName("source")]
    public int Source { get; init; }

    /// <summary>The reward.</summary>
    [JsonPropertyName("reward")]
    public PropInfo[] Reward { get; init; } = [];
}
