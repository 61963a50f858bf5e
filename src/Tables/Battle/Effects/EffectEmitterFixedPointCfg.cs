namespace GameConfig.Internal;

public sealed class EffectEmitterFixedPointCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int BulletID { get; init; }

    public bool UseCasterToParent { get; init; }

    public float Delay { get; init; }

    public Vector2 VeiwPoint { get; init; }

    public float Rotation { get; init; }
}
