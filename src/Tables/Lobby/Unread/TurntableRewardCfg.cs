/*
 * Declares a row in which Tag may repeat, since a Table wants only ID to be unique.
 */
namespace GameConfig.External;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class TurntableRewardCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Tag { get; init; } = "";

    public string Reward { get; init; } = "";
}
