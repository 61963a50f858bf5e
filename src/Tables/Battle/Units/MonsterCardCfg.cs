namespace GameConfig.Internal;

/// <summary>A monster in the bestiary.</summary>
[Distinct(nameof(Name), nameof(Icon))]
public sealed class MonsterCardCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    public int Active { get; init; }

    /// <summary>Its figure; bosses take their name from the card with the same art.</summary>
    [Asset("Prefab/Monster/{0}")]
    public Resource Res { get; init; } = new();

    /// <summary>What it is.</summary>
    public MonsterType Type { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Name { get; init; } = "";

    /// <summary>The area in which it lives.</summary>
    [Row(nameof(Tables.TbAreaWorld))]
    public int GroupArea { get; init; }

    /// <summary>Its picture.</summary>
    [Sprite("Icons/Monster")]
    public string Icon { get; init; } = "";

    /// <summary>Size of its figure.</summary>
    [Above(0)]
    public float UIScale { get; init; } = 1;

    [Unused]
    public string Desc { get; init; } = "";

    /// <summary>Its levels, as a text.</summary>
    public string Level { get; init; } = "";

    /// <summary>What it attacks with.</summary>
    public Element[] Element { get; init; } = [];

    /// <summary>Elements that hurt its monsters a quarter more.</summary>
    public Element[] Weakness { get; init; } = [];

    /// <summary>Rewards for the four steps of its kills.</summary>
    [Length(4)]
    public PropInfo[] KillRewards { get; init; } = [];

    /// <summary>Kills for each step.</summary>
    [Length(4)]
    [Rising]
    public int[] KillRewardLimit { get; init; } = [];
}
