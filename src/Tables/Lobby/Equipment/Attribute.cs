namespace GameConfig.Equipment;

/// <summary>How strong a kind of equipment is; the first row that fits counts.</summary>
public sealed class Attribute : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The kind.</summary>
    public EquipmentAttributeKey Key { get; init; } = new();

    /// <summary>Its strength.</summary>
    public EquipmentAttributeConfig Config { get; init; } = new();
}
