/*
 * Declares a row keyed by ID; Index and Type must be JSON numbers and Reward a JSON string.
 */
namespace GameConfig.Equipment;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class DaysRechargeRewardCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Index { get; init; }

    public int Type { get; init; }

    public string Reward { get; init; } = "";
}
