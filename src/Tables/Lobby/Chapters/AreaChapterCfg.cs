namespace GameConfig.External;

/// <summary>A chapter of the world map.</summary>
public sealed class AreaChapterCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Title { get; init; } = "";

    /// <summary>Rewards on easy.</summary>
    public PropInfo[] ResultRewards1 { get; init; } = [];

    /// <summary>Rewards on hard.</summary>
    public PropInfo[] ResultRewards2 { get; init; } = [];

    /// <summary>Rewards on hell.</summary>
    public PropInfo[] ResultRewards3 { get; init; } = [];

    [Unused]
    public int SourceID { get; init; }

    /// <summary>Energy that a battle costs.</summary>
    public int Enegry { get; init; }

    /// <summary>Nothing comes before it, so a lost battle earns nothing.</summary>
    public bool IsFirst { get; init; }

    /// <summary>The first chapter of its stage: a new route begins.</summary>
    public bool AreaFirst { get; init; }

    /// <summary>Its maps, one of which is drawn.</summary>
    [Row(nameof(Tables.InMap))]
    [Filled]
    public int[] MapIDs { get; init; } = [];

    /// <summary>Rewards for each of the three stars.</summary>
    public PropInfo[][] ChestPropRewards { get; init; } = [];

    /// <summary>The task for each star.</summary>
    [Row(nameof(Tables.TbInnerTask))]
    public int[] Task { get; init; } = [];

    /// <summary>Its subtitle.</summary>
    [Row(nameof(Tables.LocalzationUI), OrNone = true)]
    public string Desc { get; init; } = "";

    [Unused]
    public int[] Gold { get; init; } = [];

    [Unused]
    public int[] GoldRandom { get; init; } = [];

    /// <summary>Its area.</summary>
    [Row(nameof(Tables.TbAreaWorld))]
    public int Area { get; init; }

    /// <summary>Its stage within the area, from 1 to 4.</summary>
    [Between(0, 4)]
    public int SubArea { get; init; }

    /// <summary>1 easy, 2 hard, 3 hell.</summary>
    [Between(0, 3)]
    public int Difficulty { get; init; }

    [Unused]
    public int AdvAtt { get; init; }
}
