namespace GameConfig.Equipment;

public sealed class Attribute : BeanBase
{
    [Key]
    public int ID { get; init; }

    public EquipmentAttributeKey Key { get; init; } = new();

    public EquipmentAttributeConfig Config { get; init; } = new();
}
