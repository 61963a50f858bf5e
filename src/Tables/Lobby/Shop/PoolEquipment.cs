namespace GameConfig.Shop;

/// <summary>How likely each item of a pool is.</summary>
public sealed class PoolEquipment : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The pool's type.</summary>
    public DrawCardPoolType PoolType { get; init; }

    /// <summary>The items.</summary>
    [Filled]
    public PoolEquipmentWeight[] EquipmentWeigh { get; init; } = [];
}
