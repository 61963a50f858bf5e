namespace GameConfig.External;

public sealed class AreaChapterCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Title { get; init; } = "";

    public PropInfo[] ResultRewards1 { get; init; } = [];

    public PropInfo[] ResultRewards2 { get; init; } = [];

    public PropInfo[] ResultRewards3 { get; init; } = [];

    public int SourceID { get; init; }

    public int Enegry { get; init; }

    public bool IsFirst { get; init; }

    public bool AreaFirst { get; init; }

    public int[] MapIDs { get; init; } = [];

    public PropInfo[][] ChestPropRewards { get; init; } = [];

    public int[] Task { get; init; } = [];

    public string Desc { get; init; } = "";

    public int[] Gold { get; init; } = [];

    public int[] GoldRandom { get; init; } = [];

    public int Area { get; init; }

    public int SubArea { get; init; }

    public int Difficulty { get; init; }

    public int AdvAtt { get; init; }
}
