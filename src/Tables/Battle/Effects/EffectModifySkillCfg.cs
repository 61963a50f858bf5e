namespace GameConfig.Internal;

/// <summary>Changes skills for the rest of the battle.</summary>
public sealed class EffectModifySkillCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The skills.</summary>
    [Row(nameof(Tables.InSkill))]
    public int[] Group { get; init; } = [];

    /// <summary>The changes.</summary>
    public SkillModify[] Array { get; init; } = [];
}
