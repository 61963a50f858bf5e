namespace GameConfig.Internal;

public sealed class EffectEmitterLineCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int[] BulletIDs { get; init; } = [];

    public int Count { get; init; }

    public float Interval { get; init; }

    public float Delay { get; init; }

    public bool UseCasterToParent { get; init; }

    public Vector2 PosOffset { get; init; }

    public Vector2 DisOffset { get; init; }

    public Vector2 AngelOffset { get; init; }

    public EmitterDir EmitterDir { get; init; }
}
