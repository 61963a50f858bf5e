namespace GameConfig.External;

/// <summary>A step of a season.</summary>
public sealed class SeasonCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The season.</summary>
    [JsonPropertyName("step")]
    public int Step { get; init; }

    /// <summary>Its first second, in Unix time.</summary>
    [JsonPropertyName("startTime")]
    [NotAbove(nameof(EndTime))]
    public int StartTime { get; init; }

    /// <summary>Its last second.</summary>
    [JsonPropertyName("endTime")]
    public int EndTime { get; init; }

    /// <summary>The first list is given.</summary>
    [Filled]
    public PropInfo[][] Reward { get; init; } = [];

    /// <summary>Points that it needs.</summary>
    [JsonPropertyName("points")]
    public int Points { get; init; }

    /// <summary>The rank that comes with it.</summary>
    [JsonPropertyName("stepTitle")]
    [Row(nameof(Tables.LocalzationUI))]
    public string StepTitle { get; init; } = "";
}
