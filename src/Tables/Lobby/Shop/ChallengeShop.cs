namespace GameConfig.Shop;

/// <summary>Something to buy for challenge points.</summary>
public sealed class ChallengeShop : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What it is.</summary>
    public PropInfo Item { get; init; } = new();

    /// <summary>Its price.</summary>
    public int Cost { get; init; }
}
