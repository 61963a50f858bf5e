namespace GameConfig.Internal;

/// <summary>A change of a skill's damage.</summary>
public sealed class ModifySkillDamageCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>A share, or a factor.</summary>
    public float Value { get; init; }

    /// <summary>Whether it is added or multiplied.</summary>
    public MathMethod Method { get; init; }
}
