namespace GameConfig.Internal;

/// <summary>Drops bullets around the owner.</summary>
public sealed class EffectEmitterRangeCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What falls.</summary>
    [Row(nameof(Tables.InBullet))]
    public int BulletID { get; init; }

    /// <summary>How many.</summary>
    public int Count { get; init; } = 1;

    /// <summary>Seconds between them.</summary>
    public float Interval { get; init; }

    /// <summary>They vanish with the caster, otherwise with what started the effect.</summary>
    public bool UseCasterToParent { get; init; }

    /// <summary>Seconds before the first.</summary>
    public float Delay { get; init; }

    /// <summary>Distance from the owner, from x to y, and half the box in which enemies are found.</summary>
    public Vector2 Range { get; init; }

    /// <summary>They fall on enemies in that box.</summary>
    public bool IsLockTarget { get; init; }
}
