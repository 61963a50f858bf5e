namespace GameConfig.External;

/// <summary>A span of layers of an endless tower.</summary>
public sealed class EndlessChallengeCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The tower's name, with a place for its number.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    [Row(nameof(Tables.LocalzationUI))]
    public string Title { get; init; } = "";

    /// <summary>The tower: 1 to 4 from the challenge tab, 2 to 6 the bosses and 7 the tower of the world map.</summary>
    [Between(1, 7)]
    public int EndlessType { get; init; }

    /// <summary>First layer.</summary>
    [AtLeast(1)]
    [NotAbove(nameof(MaxLayer))]
    public int MinLayer { get; init; }

    /// <summary>Last layer.</summary>
    public int MaxLayer { get; init; }

    [Unused]
    public int SourceID { get; init; } = 1;

    /// <summary>Its map.</summary>
    [Row(nameof(Tables.InMap))]
    public int MapID { get; init; }

    /// <summary>Rewards for a win.</summary>
    public PropInfo[] FixedRewards { get; init; } = [];

    /// <summary>Attack of the monsters, times the layer.</summary>
    public int MonsterAtk { get; init; }

    /// <summary>Price of a try.</summary>
    [Filled]
    public PropInfo[] CastItem { get; init; } = [];

    /// <summary>The chest at each tenth layer.</summary>
    public PropInfo[] ExpandRewards { get; init; } = [];

    /// <summary>Strength of its bosses, times the layer.</summary>
    [Above(0)]
    public float Ratio { get; init; } = 1;
}
