namespace GameConfig.Struct;

public sealed class DailyShopDiscountWeight : BeanBase
{
    public int WeightID { get; init; }

    public float Discount { get; init; }

    public int TagSource { get; init; }

    public int Weight { get; init; }
}
