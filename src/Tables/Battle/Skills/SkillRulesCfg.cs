namespace GameConfig.Internal;

public sealed class SkillRulesCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public ActiveSkillWeight[] ActiveSkillWeight { get; init; } = [];

    public float FettersWeightFactor { get; init; }

    public SkillPoolData[] SkillPoolData { get; init; } = [];

    public bool RecommendAction { get; init; }

    public int ExtraSkillCount { get; init; }
}
