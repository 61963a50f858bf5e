namespace GameConfig.Chapter;

/// <summary>A level of the daily challenge.</summary>
public sealed class DailyChallenge : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    public int Title { get; init; }

    /// <summary>What the level is called, on upright screens.</summary>
    [Row(nameof(Tables.LocalzationUI), OrNone = true)]
    public string DiffType { get; init; } = "";

    /// <summary>Its floor; 0 for none.</summary>
    public int DiffIndex { get; init; }

    /// <summary>Its map.</summary>
    [Row(nameof(Tables.InMap))]
    public int MapID { get; init; }

    /// <summary>Its monsters.</summary>
    [Row(nameof(Tables.InDaliychallengeMonsterRule))]
    public int MonsterRule { get; init; }

    /// <summary>Rewards that are spread evenly over the waves.</summary>
    [Length(4)]
    public PropInfo[][] ChallengeRewards { get; init; } = [];

    /// <summary>Skill picks between the waves.</summary>
    public int LevelUp { get; init; }

    /// <summary>Number of waves.</summary>
    [AtLeast(4)]
    public int Wave { get; init; } = 1;

    [Unused]
    public float EnemyCostHP { get; init; }

    [Unused]
    public float TimeCureHP { get; init; }

    /// <summary>Rewards for each wave.</summary>
    public PropInfo[] FixedReward { get; init; } = [];

    /// <summary>Opens with this chapter, counted through all areas.</summary>
    [Row(nameof(Tables.TbChapterMain), OrNone = true)]
    public int UnLockChapter { get; init; }

    /// <summary>Hours between two tries.</summary>
    public int CoolTime { get; init; }
}
