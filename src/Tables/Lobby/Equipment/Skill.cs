namespace GameConfig.Equipment;

public sealed class Skill : BeanBase
{
    [Key]
    public int ID { get; init; }

    public BackpackType BackpackType { get; init; }

    public EquipmentEntryInfo[] EntryArray { get; init; } = [];
}
