namespace GameConfig.Internal;

/// <summary>Splits the bullet that has just hit.</summary>
public sealed class EffectBulletSplitCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The pieces; none stands for the same bullet.</summary>
    [Row(nameof(Tables.InBullet), OrNone = true)]
    public int Value { get; init; }

    /// <summary>How often pieces may split again.</summary>
    public int SplitTimes { get; init; } = 1;

    /// <summary>Pieces.</summary>
    [AtLeast(1)]
    public int SplitCount { get; init; } = 2;

    /// <summary>Fan of the pieces, in degrees from the bullet's way.</summary>
    public Vector2 Angle { get; init; }
}
