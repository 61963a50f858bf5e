namespace GameConfig.External;

/// <summary>An area of the world map.</summary>
[Distinct(nameof(Name))]
public sealed class AreaWorldCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    [Row(nameof(Tables.LocalzationUI))]
    public string Name { get; init; } = "";

    [Unused]
    public bool IsMainArea { get; init; }

    [Unused]
    public string Def { get; init; } = "";

    /// <summary>What it is like.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Desc { get; init; } = "";

    /// <summary>What can be found there.</summary>
    public PropInfo[] ShowReward { get; init; } = [];

    /// <summary>How hard it is, from 0 to 5.</summary>
    [Between(0, 5)]
    public int Star { get; init; }

    /// <summary>Marks on its map, at most four.</summary>
    [Between(0, 4)]
    public int Point { get; init; }
}
