namespace GameConfig.Struct;

public sealed class SkillRuleData : BeanBase
{
    public int ID { get; init; }

    public int[] LevelWeight { get; init; } = [];

    public int[] Repels { get; init; } = [];

    public int InitialLevel { get; init; }
}
