namespace GameConfig.Internal;

/// <summary>How a run offers skills.</summary>
public sealed class SkillRulesCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>How many active skills an offer holds as the run goes on, by rising level.</summary>
    public ActiveSkillWeight[] ActiveSkillWeight { get; init; } = [];

    /// <summary>Factor on the weight of groups whose partners are held.</summary>
    [Above(0)]
    public float FettersWeightFactor { get; init; } = 1;

    /// <summary>One pool is drawn from each entry.</summary>
    [Filled(Or = "it offers nothing")]
    public SkillPoolData[] SkillPoolData { get; init; } = [];

    /// <summary>The best offers are marked.</summary>
    public bool RecommendAction { get; init; }

    /// <summary>Extra picks at the start of a run.</summary>
    public int ExtraSkillCount { get; init; }
}
