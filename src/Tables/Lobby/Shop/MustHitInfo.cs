namespace GameConfig.Struct;

public sealed class MustHitInfo : BeanBase
{
    public int Times { get; init; }

    public PropQuality[] Quality { get; init; } = [];

    public PropType[] Type { get; init; } = [];
}
