/*
 * Keeps rewards as plain strings beside an integer limit and quality.
 */
namespace GameConfig.External;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class CopyCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>
    /// The JSON name is fixed here, so renaming the property does not change which field is read.
    /// </summary>
    [JsonPropertyName("group")]
    public int Group { get; init; }

    public string Name { get; init; } = "";

    public int RewardLimit { get; init; }

    [JsonPropertyName("reward")]
    public string Reward { get; init; } = "";

    public string ElitReward { get; init; } = "";

    [JsonPropertyName("rewardQuality")]
    public int RewardQuality { get; init; }
}
