namespace GameConfig.Struct;

/// <summary>One group of a pool.</summary>
public sealed class SkillRuleData : BeanBase
{
    /// <summary>The group; -1 skips the entry.</summary>
    [Row(nameof(Tables.InSkillGroup), OrNone = true)]
    public int ID { get; init; }

    /// <summary>How likely it is offered at each of its levels; empty keeps the group's own weight.</summary>
    public int[] LevelWeight { get; init; } = [];

    /// <summary>Groups that are never offered again once this one is learned.</summary>
    [Row(nameof(Tables.InSkillGroup))]
    public int[] Repels { get; init; } = [];

    /// <summary>Level at which the hero holds it from the start; 0 means not at all.</summary>
    public int InitialLevel { get; init; }
}
