namespace GameConfig.Equipment;

/// <summary>A piece of equipment; the key is the item.</summary>
public sealed class ItemInfo : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    public string Name { get; init; } = "";

    /// <summary>What it can do.</summary>
    [Row(nameof(Tables.TbEquipmentSkill))]
    public int EntryGroupID { get; init; }

    /// <summary>Its pictures, by rising quality.</summary>
    public QualityIcon[] PropIconArray { get; init; } = [];

    /// <summary>Its film.</summary>
    public int DefaultVedioID { get; init; }
}
