namespace GameConfig.External;

public sealed class RankFirstRewardCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("rankType")]
    public int RankType { get; init; }

    [JsonPropertyName("title")]
    public string Title { get; init; } = "";

    [JsonPropertyName("refrshType")]
    public int RefrshType { get; init; }

    [JsonPropertyName("source")]
    public int Source { get; init; }

    [JsonPropertyName("reward")]
    public PropInfo[] Reward { get; init; } = [];
}
