namespace GameConfig.Shop;

public sealed class PoolInfo : BeanBase
{
    [Key]
    public int ID { get; init; }

    public DrawCardPoolType PoolType { get; init; }

    public int ADGetCDTime { get; init; }

    public int DailyGetMaxTimes { get; init; }

    public PoolPriceInfo[] PriceInfo { get; init; } = [];

    public int KeyID { get; init; }

    public MustHitInfo[] MustHitCfg { get; init; } = [];

    public GreenerHitInfo[] GreenerHitInfo { get; init; } = [];

    public int HitCircleTime { get; init; }

    public int HitMaxTime { get; init; }
}
