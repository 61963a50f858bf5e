namespace GameConfig.Internal;

/// <summary>Drops bullets around the owner.</summary>
public sealed class EffectEmitterRangeCfg : BulletEmitter
{
    /// <summary>Distance from the owner, from x to y, and half the box in which enemies are found.</summary>
    [AtLeast(0)]
    public Vector2 Range { get; init; }

    /// <summary>They fall on enemies in that box.</summary>
    public bool IsLockTarget { get; init; }
}
