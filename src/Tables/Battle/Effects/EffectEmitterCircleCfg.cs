namespace GameConfig.Internal;

public sealed class EffectEmitterCircleCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int[] BulletIDs { get; init; } = [];

    public int StepCount { get; init; }

    public float StepInterval { get; init; }

    public int Count { get; init; }

    public bool UseCasterToParent { get; init; }

    public float Interval { get; init; }

    public float Delay { get; init; }

    public Vector2 Angle { get; init; }

    public float[] Radius { get; init; } = [];

    public bool Clockwise { get; init; }

    public EmitterDir EmitterDir { get; init; }

    public bool GenTargetPos { get; init; }

    public Vector2 TargetPosRandom { get; init; }
}
