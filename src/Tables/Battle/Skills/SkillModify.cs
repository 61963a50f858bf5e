namespace GameConfig.Struct;

/// <summary>A change of one property of a skill.</summary>
public sealed class SkillModify : BeanBase
{
    /// <summary>Which property changes.</summary>
    public SkillModifyType Type { get; init; }

    /// <summary>The row of the property's modifier table.</summary>
    public int ID { get; init; }
}
