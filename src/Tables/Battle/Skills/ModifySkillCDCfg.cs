namespace GameConfig.Internal;

/// <summary>A change of a skill's cooldown.</summary>
public sealed class ModifySkillCDCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Seconds, or a factor.</summary>
    public float Value { get; init; }

    /// <summary>Whether it is added or multiplied.</summary>
    public MathMethod Method { get; init; }
}
