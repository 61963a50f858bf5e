namespace GameConfig.Struct;

public sealed class RoadLimit : BeanBase
{
    public RoadLimitType Type { get; init; }

    public int Param { get; init; }
}
