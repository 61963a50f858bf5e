namespace GameConfig.Internal;

/// <summary>Lightning to several enemies at once.</summary>
public sealed class EffectChainCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Template of a bolt.</summary>
    [Asset("Prefab/Effect/{0}")]
    public string ResName { get; init; } = "";

    /// <summary>Half the box in which enemies are found.</summary>
    public Vector2 Size { get; init; }

    /// <summary>Bolts.</summary>
    public int Count { get; init; } = 1;

    /// <summary>What each bolt does.</summary>
    public EffetInfo[] Effects { get; init; } = [];

    /// <summary>Seconds between two hits; 0 hits in each frame.</summary>
    public float Interval { get; init; } = 0.5f;

    /// <summary>Played at the start.</summary>
    [Asset("Sound/Battle/{0}")]
    public string EnterSound { get; init; } = "";

    /// <summary>Played when it hits.</summary>
    [Asset("Sound/Battle/{0}")]
    public string HitSound { get; init; } = "";
}
