namespace GameConfig.Struct;

/// <summary>A step of a task.</summary>
public sealed class TaskNodeInfo : BeanBase
{
    /// <summary>A number for each thing that is counted.</summary>
    public float[] Conditions { get; init; } = [];

    /// <summary>An amount for each thing that is given.</summary>
    public float[] RewardProp { get; init; } = [];

    /// <summary>How many conditions must be met.</summary>
    [AtLeast(1)]
    public int MetCount { get; init; } = 1;
}
