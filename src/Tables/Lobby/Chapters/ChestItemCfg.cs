/*
 * Pairs an integer key with items kept as one unparsed string.
 */
namespace GameConfig.External;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class ChestItemCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Items { get; init; } = "";
}
