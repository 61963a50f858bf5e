/*
 * Carries one row as init-only values keyed by ID, with the Unused mark set once on the class
 * instead of on each member.
 */
namespace GameConfig.Equipment;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class EquipmentAttrCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>
    /// The lower-case JSON name is fixed here, so renaming the property does not change it.
    /// </summary>
    [JsonPropertyName("quality")]
    public int Quality { get; init; }

    public string Tag { get; init; } = "";

    public int[] Part { get; init; } = [];

    public int Attr { get; init; }

    public int Min { get; init; }

    public int Max { get; init; }

    public int Weight { get; init; }

    public int AffixesType { get; init; }

    public int Innate { get; init; }
}
