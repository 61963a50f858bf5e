namespace GameConfig.External;

/// <summary>An item that raises a counter and is not kept; the key is the item.</summary>
public sealed class DataFieldProp : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The counter.</summary>
    public DataFieldName FieldName { get; init; }
}
