namespace GameConfig.Struct;

public sealed class SkillReplaceEffect : BeanBase
{
    public SkillReplaceType Type { get; init; }

    public string Value { get; init; } = "";
}
