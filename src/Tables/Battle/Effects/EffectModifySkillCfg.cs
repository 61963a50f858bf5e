namespace GameConfig.Internal;

/// <summary>Changes skills for the rest of the battle.</summary>
public sealed class EffectModifySkillCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The skills.</summary>
    [Row(nameof(Tables.InSkill))]
    [Filled(Or = "it changes nothing")]
    public int[] Group { get; init; } = [];

    /// <summary>The changes.</summary>
    [Filled(Or = "it changes nothing")]
    public SkillModify[] Array { get; init; } = [];
}
