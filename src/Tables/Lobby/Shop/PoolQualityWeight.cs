namespace GameConfig.Struct;

public sealed class PoolQualityWeight : BeanBase
{
    public int WeightID { get; init; }

    public PropQuality Quality { get; init; }

    public PropType Type { get; init; }

    public float Probability { get; init; }

    public int Weight { get; init; }
}
