namespace GameConfig.Chapter;

/// <summary>The defence challenge; only the first row counts.</summary>
public sealed class DefenceChallenge : BeanBase
{
    /// <summary>Its name.</summary>
    [Key]
    public string Title { get; init; } = "";

    /// <summary>Highest floor.</summary>
    public int MaxFloor { get; init; }

    /// <summary>Maps that take turns.</summary>
    [Row(nameof(Tables.InMap))]
    [Filled]
    public int[] MapID { get; init; } = [];

    /// <summary>Rewards of each floor.</summary>
    public PropInfo[][] ClearanceRewards { get; init; } = [];
}
