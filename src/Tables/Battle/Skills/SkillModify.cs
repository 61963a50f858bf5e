namespace GameConfig.Struct;

public sealed class SkillModify : BeanBase
{
    public SkillModifyType Type { get; init; }

    public int ID { get; init; }
}
