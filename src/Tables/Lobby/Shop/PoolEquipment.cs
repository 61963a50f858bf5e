namespace GameConfig.Shop;

public sealed class PoolEquipment : BeanBase
{
    [Key]
    public int ID { get; init; }

    public DrawCardPoolType PoolType { get; init; }

    public PoolEquipmentWeight[] EquipmentWeigh { get; init; } = [];
}
