namespace GameConfig.Internal;

public sealed class EffectEmitterPointCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int BulletID { get; init; }

    public int Count { get; init; }

    public float Interval { get; init; }

    public bool UseCasterToParent { get; init; }

    public float Delay { get; init; }

    public Vector2 BoundsMinScale { get; init; }

    public Vector2 BoundsMaxScale { get; init; }

    public float Angle { get; init; }

    public bool IsLockTarget { get; init; }
}
