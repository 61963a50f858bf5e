namespace GameConfig.Chapter;

/// <summary>A chapter of the older main line, which the combat tab shows.</summary>
public sealed class ChapterMain : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Title { get; init; } = "";

    /// <summary>Its picture.</summary>
    [Sprite("Icons/Chapter")]
    public int SourceID { get; init; }

    /// <summary>Energy that a battle costs.</summary>
    public int Enegry { get; init; }

    /// <summary>Its map.</summary>
    [Row(nameof(Tables.InMap))]
    public int MapID { get; init; }

    /// <summary>Rewards for a win.</summary>
    public PropInfo[] ChapterPassRewards { get; init; } = [];

    /// <summary>Seconds to survive for each of the three chests.</summary>
    [Length(3)]
    [Rising]
    public int[] TimeArr { get; init; } = [];

    /// <summary>Equipment in each chest.</summary>
    public EquipmentGetParam[][] ChestEquipmentRewards { get; init; } = [];

    /// <summary>Items in each of the three chests.</summary>
    [Length(3)]
    public PropInfo[][] ChestPropRewards { get; init; } = [];

    /// <summary>What happens there.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Desc { get; init; } = "";

    /// <summary>Gold for each rank of the lucky coin.</summary>
    [Filled]
    public int[] Gold { get; init; } = [];

    [Unused]
    public int[] GoldRandom { get; init; } = [];

    [Unused]
    public int Area { get; init; }

    /// <summary>Three tasks.</summary>
    [Row(nameof(Tables.TbInnerTask))]
    [Length(3)]
    public int[] Task { get; init; } = [];

    /// <summary>Energy that the player must have for the task battle, though it takes none. No chapter asks for any.</summary>
    public int TaskEnegry { get; init; }

    /// <summary>Up to three handicaps of the task battle.</summary>
    [Row(nameof(Tables.InMapEffect))]
    [Length(0, 3)]
    public int[] TaskEntry { get; init; } = [];

    /// <summary>Rewards for the first, second and third task.</summary>
    public PropInfo[][] TaskRewards { get; init; } = [];

    /// <summary>Recommended attack; 0 hides it.</summary>
    public int AdvAtt { get; init; }
}
