namespace GameConfig.Struct;

public sealed class DailyShopCountWeight : BeanBase
{
    public int WeightID { get; init; }

    public int Count { get; init; }

    public int Weight { get; init; }
}
