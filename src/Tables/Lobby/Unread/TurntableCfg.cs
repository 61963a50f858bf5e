/*
 * Declares a row keyed by ID with text and whole-number fields; a number written in quotes is
 * refused.
 */
namespace GameConfig.External;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class TurntableCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Tag { get; init; } = "";

    public string Reward { get; init; } = "";

    public int DropWeight { get; init; }

    public int GuaranteedTimes { get; init; }
}
