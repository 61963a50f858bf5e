namespace GameConfig.Struct;

public sealed class ExpCatch : BeanBase
{
    public int Time { get; init; }

    public int MinLevel { get; init; }

    public int MaxLevel { get; init; }

    public float MaxMul { get; init; }

    public float MinMul { get; init; }
}
