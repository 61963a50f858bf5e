namespace GameConfig.Internal;

/// <summary>A level of the hero within a run.</summary>
public sealed class HeroUpgradeCfg : BeanBase
{
    /// <summary>The level.</summary>
    [Key]
    public int Level { get; init; }

    /// <summary>The last one.</summary>
    public bool IsMax { get; init; }

    /// <summary>Experience up to the next level.</summary>
    [Above(0)]
    public float Exp { get; init; }

    /// <summary>The same in defence battles.</summary>
    [Above(0)]
    public float ExpDefence { get; init; }
}
