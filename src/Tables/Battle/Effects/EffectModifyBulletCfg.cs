namespace GameConfig.Internal;

/// <summary>Changes bullets for the rest of the battle; 0 and empty change nothing.</summary>
public sealed class EffectModifyBulletCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The bullets.</summary>
    [Row(nameof(Tables.InBullet))]
    [Filled(Or = "it changes nothing")]
    public int[] Group { get; init; } = [];

    /// <summary>New art.</summary>
    [Optional]
    [Asset("Prefab/Bullet/{0}")]
    public Resource? Res { get; init; }

    /// <summary>New size.</summary>
    public float Scale { get; init; }

    /// <summary>New factor on damage.</summary>
    [Share(100)]
    public float DamageRatio { get; init; }

    /// <summary>New movement.</summary>
    public BulletMoveType MoveType { get; init; }

    /// <summary>Numbers for that movement.</summary>
    [Signed]
    public float[] MoveParams { get; init; } = [];

    /// <summary>New shape.</summary>
    public CollisionShape Shape { get; init; }

    /// <summary>New way of touching.</summary>
    public CollisionType CollisionType { get; init; }

    /// <summary>What a hit does instead.</summary>
    public EffetInfo[] HitEffects { get; init; } = [];

    /// <summary>What a hit does besides.</summary>
    public EffetInfo[] ExtraHitEffects { get; init; } = [];

    /// <summary>What its end does besides.</summary>
    public EffetInfo[] ExtraDestroyEffects { get; init; } = [];

    /// <summary>What it casts besides.</summary>
    [Row(nameof(Tables.InSkill))]
    public int[] Skills { get; init; } = [];

    /// <summary>New speed.</summary>
    public float Speed { get; init; }

    /// <summary>New radians that its art turns each second.</summary>
    public float RotateSpeed { get; init; }

    /// <summary>New range.</summary>
    public float MaxDistance { get; init; }

    /// <summary>New number of hits.</summary>
    [AtLeast(-1)]
    public int MaxEffectTimes { get; init; }

    /// <summary>New time between two hits on the same target.</summary>
    public float EffectInterval { get; init; }

    /// <summary>New lifetime.</summary>
    public float MaxDuration { get; init; }

    /// <summary>What it now bounces off.</summary>
    public BulletRefType RefType { get; init; }

    /// <summary>New number of bounces.</summary>
    [Signed]
    public int Reflect { get; init; }

    [Unused]
    public int Transmit { get; init; }
}
