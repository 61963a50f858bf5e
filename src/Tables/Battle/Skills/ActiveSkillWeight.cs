namespace GameConfig.Struct;

public sealed class ActiveSkillWeight : BeanBase
{
    public int Level { get; init; }

    public int[] Weight { get; init; } = [];
}
