namespace GameConfig.Struct;

/// <summary>A change of one property of a skill.</summary>
public sealed class SkillModify : BeanBase
{
    /// <summary>Which property changes.</summary>
    public SkillModifyType Type { get; init; }

    /// <summary>A row of the table that the property names.</summary>
    public int ID { get; init; }
}
