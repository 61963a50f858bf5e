namespace GameConfig.Chapter;

public sealed class DailyChallenge : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Title { get; init; }

    public string DiffType { get; init; } = "";

    public int DiffIndex { get; init; }

    public int MapID { get; init; }

    public int MonsterRule { get; init; }

    public PropInfo[][] ChallengeRewards { get; init; } = [];

    public int LevelUp { get; init; }

    public int Wave { get; init; }

    public float EnemyCostHP { get; init; }

    public float TimeCureHP { get; init; }

    public PropInfo[] FixedReward { get; init; } = [];

    public int UnLockChapter { get; init; }

    public int CoolTime { get; init; }
}
