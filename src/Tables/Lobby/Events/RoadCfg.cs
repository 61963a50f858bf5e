namespace GameConfig.External;

public sealed class RoadCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Title { get; init; } = "";

    public int[] Unlock { get; init; } = [];

    public string[] TaskDesc { get; init; } = [];

    public PropInfo[] Reward { get; init; } = [];

    [JsonPropertyName("limit")]
    public RoadLimit[] Limit { get; init; } = [];
}
