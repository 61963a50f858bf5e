namespace GameConfig.Shop;

/// <summary>A pool to draw from; the key is the pool.</summary>
public sealed class PoolOpen : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its type, under which the other tables describe it.</summary>
    public DrawCardPoolType PoolType { get; init; }

    [Unused]
    public int[] PriceRank { get; init; } = [];

    /// <summary>Its title.</summary>
    [Row(nameof(Tables.LocalzationUI))]
    public string Desc { get; init; } = "";
}
