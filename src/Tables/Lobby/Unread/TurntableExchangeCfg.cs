/*
 * Declares a row keyed by ID, not by Tag, so rows may share a Tag, while a Table refuses a
 * repeated ID.
 */
namespace GameConfig.External;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class TurntableExchangeCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Tag { get; init; } = "";

    public string Name { get; init; } = "";

    public string StageProperty { get; init; } = "";

    public string Consume { get; init; } = "";

    public int Limit { get; init; }
}
