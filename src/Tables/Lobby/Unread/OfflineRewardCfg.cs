/*
 * Declares a row keyed by ID whose string fields keep their text unparsed. RecordReader creates
 * rows without running initializers, so the empty defaults appear only in rows made with new.
 */
namespace GameConfig.External;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class OfflineRewardCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Target { get; init; } = "";

    public int FastLimitCount { get; init; }

    public int FreeAdLimitCount { get; init; }

    public string FastNeedItem { get; init; } = "";

    public string Profit { get; init; } = "";

    public string RandomRewardInfo { get; init; } = "";

    public string RandomReward { get; init; } = "";
}
