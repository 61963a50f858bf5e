namespace GameConfig.Shop;

/// <summary>What the window with the odds lists.</summary>
public sealed class PoolContent : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The pool's type.</summary>
    public DrawCardPoolType PoolType { get; init; }

    /// <summary>The items.</summary>
    [Filled]
    public PoolContentInfo[] PoolContentInfo { get; init; } = [];
}
