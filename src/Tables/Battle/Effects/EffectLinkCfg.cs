namespace GameConfig.Internal;

/// <summary>Lightning that jumps from enemy to enemy.</summary>
public sealed class EffectLinkCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Template of the bolt.</summary>
    [Asset("Prefab/Effect/{0}")]
    public string ResName { get; init; } = "";

    /// <summary>Half the box in which enemies are found.</summary>
    public Vector2 Size { get; init; }

    /// <summary>Enemies it reaches.</summary>
    public int Count { get; init; } = 1;

    /// <summary>What it does to each.</summary>
    public EffetInfo[] Effects { get; init; } = [];

    /// <summary>Seconds that it is seen.</summary>
    public float Duration { get; init; }

    /// <summary>Seconds from one bolt to the next.</summary>
    public float Interval { get; init; } = 1;

    /// <summary>Reaches the nearest first.</summary>
    public bool IsSort { get; init; }

    /// <summary>Unused.</summary>
    public string EnterSound { get; init; } = "";

    /// <summary>Played when it hits.</summary>
    [Asset("Sound/Battle/{0}")]
    public string HitSound { get; init; } = "";
}
