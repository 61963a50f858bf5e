namespace GameConfig.Internal;

/// <summary>A change of one of a skill's numbers.</summary>
public abstract class SkillNumberChange : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>By how much.</summary>
    [Signed]
    public float Value { get; init; }

    /// <summary>Whether that is added, is a factor or takes the old place.</summary>
    public MathMethod Method { get; init; }
}
