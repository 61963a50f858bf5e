namespace GameConfig.Internal;

/// <summary>Shoots volleys in one direction.</summary>
public sealed class EffectEmitterLineCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What each volley fires at once.</summary>
    [Row(nameof(Tables.InBullet))]
    [Filled(Or = "it fires nothing")]
    public int[] BulletIDs { get; init; } = [];

    /// <summary>Volleys.</summary>
    [Above(0, Or = "it fires nothing")]
    public int Count { get; init; } = 1;

    /// <summary>Seconds between them; 0 fires all at once.</summary>
    public float Interval { get; init; }

    /// <summary>Seconds before the first.</summary>
    public float Delay { get; init; }

    /// <summary>The bullets vanish with the caster, otherwise with what started the effect.</summary>
    public bool UseCasterToParent { get; init; }

    /// <summary>Where they start: x forwards, y upwards.</summary>
    public Vector2 PosOffset { get; init; }

    /// <summary>And how far along their way, from x to y.</summary>
    [Span]
    public Vector2 DisOffset { get; init; }

    /// <summary>Degrees by which they miss the direction, from x to y.</summary>
    [Span]
    public Vector2 AngelOffset { get; init; }

    /// <summary>Where they fly.</summary>
    public EmitterDir EmitterDir { get; init; } = EmitterDir.LOCKED;
}
