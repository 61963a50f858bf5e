namespace GameConfig.Internal;

/// <summary>Drops bullets all over the view.</summary>
public sealed class EffectEmitterPointCfg : BeanBase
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

    /// <summary>How much of the view counts, from its upper right corner.</summary>
    public Vector2 BoundsMinScale { get; init; } = Vector2.One;

    /// <summary>How much of the view counts, from its lower left corner.</summary>
    public Vector2 BoundsMaxScale { get; init; } = Vector2.One;

    /// <summary>Where they fly, in degrees from up.</summary>
    public float Angle { get; init; }

    /// <summary>They fall on the nearest enemy.</summary>
    public bool IsLockTarget { get; init; }
}
