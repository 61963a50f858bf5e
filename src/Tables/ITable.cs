namespace GameConfig;

/// <summary>A table whose row type is only known at run time.</summary>
public interface ITable
{
    string Name { get; }
    Type RowType { get; }
    IEnumerable<BeanBase> Rows { get; }
    bool Has(object key);
}
