namespace GameConfig.Struct;

public sealed class SkillPoolData : BeanBase
{
    public int[] PoolID { get; init; } = [];

    public int[] Weight { get; init; } = [];
}
