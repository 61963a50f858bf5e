namespace GameConfig.Internal;

public sealed class EffectModifyBulletCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int[] Group { get; init; } = [];

    [Optional]
    public Resource? Res { get; init; }

    public float Scale { get; init; }

    public float DamageRatio { get; init; }

    public BulletMoveType MoveType { get; init; }

    public float[] MoveParams { get; init; } = [];

    public CollisionShape Shape { get; init; }

    public CollisionType CollisionType { get; init; }

    public EffetInfo[] HitEffects { get; init; } = [];

    public EffetInfo[] ExtraHitEffects { get; init; } = [];

    public EffetInfo[] ExtraDestroyEffects { get; init; } = [];

    public int[] Skills { get; init; } = [];

    public float Speed { get; init; }

    public float RotateSpeed { get; init; }

    public float MaxDistance { get; init; }

    public int MaxEffectTimes { get; init; }

    public float EffectInterval { get; init; }

    public float MaxDuration { get; init; }

    public BulletRefType RefType { get; init; }

    public int Reflect { get; init; }

    public int Transmit { get; init; }
}
