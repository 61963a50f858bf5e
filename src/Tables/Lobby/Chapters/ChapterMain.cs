namespace GameConfig.Chapter;

public sealed class ChapterMain : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Title { get; init; } = "";

    public int SourceID { get; init; }

    public int Enegry { get; init; }

    public int MapID { get; init; }

    public PropInfo[] ChapterPassRewards { get; init; } = [];

    public int[] TimeArr { get; init; } = [];

    public EquipmentGetParam[][] ChestEquipmentRewards { get; init; } = [];

    public PropInfo[][] ChestPropRewards { get; init; } = [];

    public string Desc { get; init; } = "";

    public int[] Gold { get; init; } = [];

    public int[] GoldRandom { get; init; } = [];

    public int Area { get; init; }

    public int[] Task { get; init; } = [];

    public int TaskEnegry { get; init; }

    public int[] TaskEntry { get; init; } = [];

    public PropInfo[][] TaskRewards { get; init; } = [];

    public int AdvAtt { get; init; }
}
