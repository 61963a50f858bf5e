/*
 * Carries one row keyed by ID, in which the members ending in 2 and 4 pair a text with a whole
 * number.
 */
namespace GameConfig.External;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class SuitCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Tag { get; init; } = "";

    public string Value2 { get; init; } = "";

    public string Value4 { get; init; } = "";

    public int KeyName { get; init; }

    public int Key2 { get; init; }

    public int Key4 { get; init; }
}
