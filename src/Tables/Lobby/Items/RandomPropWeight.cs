namespace GameConfig.Struct;

public sealed class RandomPropWeight : BeanBase
{
    public int WeightID { get; init; }

    public int PropID { get; init; }

    public PropQuality Quality { get; init; }

    public int Weight { get; init; }

    public Job Job { get; init; }
}
