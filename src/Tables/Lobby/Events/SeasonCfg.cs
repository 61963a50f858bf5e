namespace GameConfig.External;

public sealed class SeasonCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("step")]
    public int Step { get; init; }

    [JsonPropertyName("startTime")]
    public int StartTime { get; init; }

    [JsonPropertyName("endTime")]
    public int EndTime { get; init; }

    public PropInfo[][] Reward { get; init; } = [];

    [JsonPropertyName("points")]
    public int Points { get; init; }

    [JsonPropertyName("stepTitle")]
    public string StepTitle { get; init; } = "";
}
