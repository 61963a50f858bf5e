namespace GameConfig.Struct;

public sealed class DailyShopPropWeight : BeanBase
{
    public int WeightID { get; init; }

    public PropQuality Quality { get; init; }

    public BackpackType Type { get; init; }

    public int PropID { get; init; }

    public int Weight { get; init; }
}
