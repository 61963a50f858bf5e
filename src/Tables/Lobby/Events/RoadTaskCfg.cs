namespace GameConfig.External;

public sealed class RoadTaskCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public RoadLimit Limit { get; init; } = new();

    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    public NavigateType Navigate { get; init; }

    public int CenterWidget { get; init; }
}
