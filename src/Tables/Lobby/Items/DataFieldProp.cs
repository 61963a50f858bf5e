namespace GameConfig.External;

public sealed class DataFieldProp : BeanBase
{
    [Key]
    public int ID { get; init; }

    public DataFieldName FieldName { get; init; }
}
