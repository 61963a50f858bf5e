namespace GameConfig.Chapter;

/// <summary>A chapter of the old challenge.</summary>
public sealed class Challenge : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    public string Title { get; init; } = "";

    /// <summary>Its picture.</summary>
    public int SourceID { get; init; }

    [Unused]
    public int MapID { get; init; }

    /// <summary>Rewards of each rank.</summary>
    public PropInfo[][] ChallengeRewards { get; init; } = [];

    /// <summary>Handicaps of each rank.</summary>
    [Row(nameof(Tables.InMapEffect))]
    public int[][] DebuffEntryArr { get; init; } = [];
}
