namespace GameConfig.Internal;

public sealed class BulletCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Name { get; init; } = "";

    public BulletType Type { get; init; }

    public Resource Res { get; init; } = new();

    public SkillDoBySubType DoType { get; init; }

    public Resource[] RandomRes { get; init; } = [];

    public CollisionShape Shape { get; init; }

    public float Scale { get; init; }

    public float Mass { get; init; }

    public Vector2 ShapeSize { get; init; }

    public CollisionType CollisionType { get; init; }

    public float DamageRatio { get; init; }

    public float HitEffectPro { get; init; }

    public EffetInfo[] HitEffects { get; init; } = [];

    public EffetInfo[] TargetHitEffect { get; init; } = [];

    public EffetInfo[] DestroyEffects { get; init; } = [];

    public int[] Skills { get; init; } = [];

    public float EffectDelayTime { get; init; }

    public bool IsDefaultRotation { get; init; }

    public bool IsFlipX { get; init; }

    public bool IsUseCastFilpX { get; init; }

    public bool Moment { get; init; }

    public bool BlockBullet { get; init; }

    public bool BeBlocked { get; init; }

    public int HitEffectAnim { get; init; }

    public bool HitEffectAnimUseTargetPos { get; init; }

    public int SubType { get; init; }

    public string EnterSound { get; init; } = "";

    public string HitSound { get; init; } = "";

    public string RemoveSound { get; init; } = "";

    public BulletMoveType MoveType { get; init; }

    public float[] MoveParams { get; init; } = [];

    public int WarningID { get; init; }

    public float Speed { get; init; }

    public float Acceleration { get; init; }

    public float RotateSpeed { get; init; }

    public bool NoRotate { get; init; }

    public float MaxDistance { get; init; }

    public int MaxEffectTimes { get; init; }

    public bool MaxToNotDestory { get; init; }

    public float EffectInterval { get; init; }

    public float MaxDuration { get; init; }

    public BulletRefType RefType { get; init; }

    public int Reflect { get; init; }

    public float ReflectAcceleration { get; init; }

    public int Transmit { get; init; }
}
