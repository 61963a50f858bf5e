namespace GameConfig.Shop;

public sealed class ChallengeShop : BeanBase
{
    [Key]
    public int ID { get; init; }

    public PropInfo Item { get; init; } = new();

    public int Cost { get; init; }
}
