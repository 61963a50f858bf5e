namespace GameConfig.Internal;

/// <summary>Drops bullets all over the view.</summary>
public sealed class EffectEmitterPointCfg : BulletEmitter
{
    /// <summary>How much of the view counts, from its upper right corner.</summary>
    [AtLeast(0)]
    public Vector2 BoundsMinScale { get; init; } = Vector2.One;

    /// <summary>How much of the view counts, from its lower left corner.</summary>
    [AtLeast(0)]
    public Vector2 BoundsMaxScale { get; init; } = Vector2.One;

    /// <summary>Where they fly, in degrees from up.</summary>
    [Signed]
    public float Angle { get; init; }

    /// <summary>They fall on the nearest enemy.</summary>
    public bool IsLockTarget { get; init; }
}
