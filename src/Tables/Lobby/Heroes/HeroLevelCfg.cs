namespace GameConfig.External;

/// <summary>A span of hero levels.</summary>
public sealed class HeroLevelCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>First level and the next span's first.</summary>
    [Span]
    [AtLeast(1)]
    public Vector2 Area { get; init; }

    /// <summary>Damage for each level.</summary>
    public float UpgradeDamage { get; init; }

    /// <summary>Health for each level.</summary>
    public float UpgradeHP { get; init; }

    /// <summary>Price of a level, in two stacks.</summary>
    [Length(2)]
    public PropInfo[] UpgradeProps { get; init; } = [];
}
