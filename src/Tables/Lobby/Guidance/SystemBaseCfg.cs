/*
 * Carries one setting as a pair of texts, so a number in Value has to be parsed by whoever reads
 * it.
 */
namespace GameConfig.External;

/// <summary>Old settings.</summary>
[Unused]
public sealed class SystemBaseCfg : BeanBase
{
    /// <summary>
    /// The row is keyed by this number; the setting's own Key is ordinary text beside it.
    /// </summary>
    [Key]
    public int ID { get; init; }

    /// <summary>The setting.</summary>
    [JsonPropertyName("key")]
    public string Key { get; init; } = "";

    /// <summary>Its value.</summary>
    [JsonPropertyName("value")]
    public string Value { get; init; } = "";

    [Unused]
    public string Tag { get; init; } = "";
}
