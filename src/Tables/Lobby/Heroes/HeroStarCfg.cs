namespace GameConfig.External;

/// <summary>A star of one hero.</summary>
public sealed class HeroStarCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The star, from 1.</summary>
    [AtLeast(1)]
    public int StarLv { get; init; }

    /// <summary>Highest level with it.</summary>
    [AtLeast(1)]
    public int MaxLevel { get; init; }

    /// <summary>Share by which it raises the hero's element.</summary>
    public Struct.Attribute DamageType { get; init; } = new();

    /// <summary>The hero.</summary>
    [Row(nameof(Tables.TbHeroInfo))]
    public int HeroId { get; init; }

    /// <summary>Share by which it raises his health.</summary>
    [Share(10)]
    public float HP { get; init; }

    /// <summary>Price of the next star.</summary>
    public PropInfo[] UpgradeProps { get; init; } = [];
}
