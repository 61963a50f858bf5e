/*
 * Declares a row keyed by ID; no field is optional, so RecordReader refuses a row that lacks one.
 */
namespace GameConfig.Equipment;

public sealed class AccumulateRechargeCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Index { get; init; }

    public string Reward { get; init; } = "";
}
