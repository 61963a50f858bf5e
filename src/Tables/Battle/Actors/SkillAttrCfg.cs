/*
 * Maps one skill attribute row from JSON, marked unused as a whole.
 */
namespace GameConfig.Internal;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class SkillAttrCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("compute_type")]
    public int ComputeType { get; init; }

    /// <summary>
    /// Kept as text; empty rather than null when unset.
    /// </summary>
    [JsonPropertyName("attribute_value_array")]
    public string[] AttributeValueArray { get; init; } = [];
}
