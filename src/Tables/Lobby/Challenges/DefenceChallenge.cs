namespace GameConfig.Chapter;

public sealed class DefenceChallenge : BeanBase
{
    [Key]
    public string Title { get; init; } = "";

    public int MaxFloor { get; init; }

    public int[] MapID { get; init; } = [];

    public PropInfo[][] ClearanceRewards { get; init; } = [];
}
