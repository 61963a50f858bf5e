namespace GameConfig.Shop;

public sealed class AccChargeDay : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Day { get; init; }

    public PropInfo[] Props { get; init; } = [];
}
