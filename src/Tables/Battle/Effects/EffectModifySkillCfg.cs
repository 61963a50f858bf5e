namespace GameConfig.Internal;

public sealed class EffectModifySkillCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int[] Group { get; init; } = [];

    public SkillModify[] Array { get; init; } = [];
}
