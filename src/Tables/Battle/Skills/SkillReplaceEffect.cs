namespace GameConfig.Struct;

/// <summary>Other art for one cast of a monster.</summary>
public sealed class SkillReplaceEffect : BeanBase
{
    /// <summary>Which picture it replaces.</summary>
    public SkillReplaceType Type { get; init; } = SkillReplaceType.NULL;

    /// <summary>What is shown instead: a template for bullets, otherwise the id of a visual resource.</summary>
    public string Value { get; init; } = "";
}
