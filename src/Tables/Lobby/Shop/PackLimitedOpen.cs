namespace GameConfig.Shop;

public sealed class PackLimitedOpen : BeanBase
{
    [Key]
    public int ID { get; init; }

    public LimitedType Type { get; init; }
}
