namespace GameConfig.External;

public sealed class RankCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("rankType")]
    public int RankType { get; init; }

    [JsonPropertyName("rankNum")]
    public int[] RankNum { get; init; } = [];

    [JsonPropertyName("rankTitle")]
    public string RankTitle { get; init; } = "";

    [JsonPropertyName("reward")]
    public PropInfo[] Reward { get; init; } = [];
}
