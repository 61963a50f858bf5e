namespace GameConfig.Equipment;

public sealed class ItemInfo : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Name { get; init; } = "";

    public int EntryGroupID { get; init; }

    public QualityIcon[] PropIconArray { get; init; } = [];

    public int DefaultVedioID { get; init; }
}
