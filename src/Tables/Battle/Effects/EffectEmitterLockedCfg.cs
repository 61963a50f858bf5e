namespace GameConfig.Internal;

/// <summary>Shoots at enemies near the owner.</summary>
public sealed class EffectEmitterLockedCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What is fired.</summary>
    [Row(nameof(Tables.InBullet))]
    public int BulletID { get; init; }

    /// <summary>How often.</summary>
    public int Count { get; init; } = 1;

    /// <summary>Unused.</summary>
    public bool UseCasterToParent { get; init; }

    /// <summary>Seconds between shots.</summary>
    public float Interval { get; init; }

    /// <summary>Seconds before the first.</summary>
    public float Delay { get; init; }

    /// <summary>At the nearest one rather than at any.</summary>
    public bool IsNearest { get; init; } = true;

    /// <summary>Half the box in which enemies are found.</summary>
    public Vector2 Range { get; init; }
}
