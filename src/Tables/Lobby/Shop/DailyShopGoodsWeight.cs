namespace GameConfig.Struct;

public sealed class DailyShopGoodsWeight : BeanBase
{
    public int WeightID { get; init; }

    public PropQuality Quality { get; init; }

    public BackpackType Type { get; init; }

    public int CostID { get; init; }

    public int CostCount { get; init; }

    public int Weight { get; init; }
}
