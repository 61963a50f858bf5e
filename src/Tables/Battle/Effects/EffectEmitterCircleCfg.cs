namespace GameConfig.Internal;

/// <summary>Shoots a ring, or several one after the other.</summary>
public sealed class EffectEmitterCircleCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What each direction fires at once.</summary>
    [Row(nameof(Tables.InBullet))]
    [Filled(Or = "it fires nothing")]
    public int[] BulletIDs { get; init; } = [];

    /// <summary>Rings.</summary>
    [AtLeast(1)]
    public int StepCount { get; init; } = 1;

    /// <summary>Seconds between them.</summary>
    public float StepInterval { get; init; }

    /// <summary>Directions of a ring.</summary>
    [Above(0, Or = "it fires nothing")]
    public int Count { get; init; } = 1;

    /// <summary>The bullets vanish with the caster, otherwise with what started the effect.</summary>
    public bool UseCasterToParent { get; init; }

    /// <summary>Seconds between two directions; 0 fires the ring at once.</summary>
    public float Interval { get; init; }

    /// <summary>Seconds before the first.</summary>
    public float Delay { get; init; }

    /// <summary>The part of the circle that is filled, in degrees from the start direction.</summary>
    public Vector2 Angle { get; init; } = new(0, 360);

    /// <summary>How far from the owner each ring starts.</summary>
    [Filled]
    public float[] Radius { get; init; } = [0];

    /// <summary>Runs with the clock.</summary>
    public bool Clockwise { get; init; } = true;

    /// <summary>The start direction.</summary>
    public EmitterDir EmitterDir { get; init; }

    /// <summary>Gives each bullet a point to fly to.</summary>
    public bool GenTargetPos { get; init; }

    /// <summary>How far away that point lies, from x to y.</summary>
    [Span]
    public Vector2 TargetPosRandom { get; init; }
}
