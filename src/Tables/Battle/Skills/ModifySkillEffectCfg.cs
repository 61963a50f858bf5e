namespace GameConfig.Internal;

/// <summary>A change of what a skill does.</summary>
public sealed class ModifySkillEffectCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The effects with which the list is changed.</summary>
    public EffetInfo[] Value { get; init; } = [];

    /// <summary>How it is changed.</summary>
    public MathMethod Method { get; init; }
}
