namespace GameConfig.External;

/// <summary>A bonus for many stars over all heroes.</summary>
public sealed class HeroMaxStarEntryCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>How many.</summary>
    [AtLeast(1)]
    public int ActiveCount { get; init; }

    /// <summary>What it does.</summary>
    [Row(nameof(Tables.InSkillExt))]
    [Filled]
    public int[] ActiveEntry { get; init; } = [];
}
