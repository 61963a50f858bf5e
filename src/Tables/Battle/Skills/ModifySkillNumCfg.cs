namespace GameConfig.Internal;

/// <summary>A change of how many casts a skill saves up.</summary>
public sealed class ModifySkillNumCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Casts.</summary>
    public float Value { get; init; }

    /// <summary>Whether they are added or take the place of the old number.</summary>
    public MathMethod Method { get; init; }
}
