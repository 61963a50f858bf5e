namespace GameConfig.External;

public sealed class EndlessChallengeCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Title { get; init; } = "";

    public int EndlessType { get; init; }

    public int MinLayer { get; init; }

    public int MaxLayer { get; init; }

    public int SourceID { get; init; }

    public int MapID { get; init; }

    public PropInfo[] FixedRewards { get; init; } = [];

    public int MonsterAtk { get; init; }

    public PropInfo[] CastItem { get; init; } = [];

    public PropInfo[] ExpandRewards { get; init; } = [];

    public float Ratio { get; init; }
}
