namespace GameConfig.Equipment;

/// <summary>What a piece of equipment can do.</summary>
public sealed class Skill : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    public BackpackType BackpackType { get; init; }

    /// <summary>Its entries; a piece has those that its quality reaches.</summary>
    public EquipmentEntryInfo[] EntryArray { get; init; } = [];
}
