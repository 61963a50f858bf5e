namespace GameConfig.Struct;

public sealed class PoolPriceInfo : BeanBase
{
    public int Times { get; init; }

    public int CostID { get; init; }

    public int CostCount { get; init; }

    public int GiftsID { get; init; }

    public int GiftsCount { get; init; }
}
