namespace GameConfig.Internal;

/// <summary>Groups that a run may offer.</summary>
public sealed class SkillPoolCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The groups, in order.</summary>
    [Filled(Or = "it offers nothing")]
    public SkillRuleData[] SKillInfo { get; init; } = [];
}
