namespace GameConfig.Struct;

/// <summary>A condition of the road and of titles.</summary>
public sealed class RoadLimit : BeanBase
{
    /// <summary>What is looked at.</summary>
    public RoadLimitType Type { get; init; }

    /// <summary>What it must reach.</summary>
    public int Param { get; init; }
}
