namespace GameConfig.Internal;

public sealed class SkillPoolCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public SkillRuleData[] SKillInfo { get; init; } = [];
}
