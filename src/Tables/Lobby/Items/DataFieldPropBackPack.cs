namespace GameConfig.External;

public sealed class DataFieldPropBackPack : BeanBase
{
    [Key]
    public BackpackType Backpack { get; init; }

    public DataFieldName LevelName { get; init; }

    public DataFieldName QualityName { get; init; }
}
