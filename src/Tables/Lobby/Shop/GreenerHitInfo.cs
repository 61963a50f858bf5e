namespace GameConfig.Struct;

public sealed class GreenerHitInfo : BeanBase
{
    public int Times { get; init; }

    public PropQuality[] Quality { get; init; } = [];

    public BackpackType[] Type { get; init; } = [];

    public int PropID { get; init; }

    public int GreenerTimes { get; init; }
}
