namespace GameConfig.Struct;

public sealed class TaskNodeInfo : BeanBase
{
    public float[] Conditions { get; init; } = [];

    public float[] RewardProp { get; init; } = [];

    public int MetCount { get; init; }
}
