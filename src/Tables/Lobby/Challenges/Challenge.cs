namespace GameConfig.Chapter;

public sealed class Challenge : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Title { get; init; } = "";

    public int SourceID { get; init; }

    public int MapID { get; init; }

    public PropInfo[][] ChallengeRewards { get; init; } = [];

    public int[][] DebuffEntryArr { get; init; } = [];
}
