namespace GameConfig.Internal;

/// <summary>Anything that flies or lies about and hits: shots, blades, fields.</summary>
public sealed class BulletCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>A note for us.</summary>
    public string Name { get; init; } = "";

    /// <summary>Only the normal kind exists.</summary>
    public BulletType Type { get; init; }

    /// <summary>Its art.</summary>
    [Asset("Prefab/Bullet/{0}")]
    public Resource Res { get; init; } = new();

    /// <summary>What its damage counts as.</summary>
    public SkillDoBySubType DoType { get; init; }

    /// <summary>Art of which one piece is drawn instead.</summary>
    [Asset("Prefab/Bullet/{0}")]
    public Resource[] RandomRes { get; init; } = [];

    /// <summary>What touches; NONE touches nothing.</summary>
    public CollisionShape Shape { get; init; } = CollisionShape.CIRCLE;

    /// <summary>Size; 0 counts as 1.</summary>
    public float Scale { get; init; }

    /// <summary>Weight of its body.</summary>
    public float Mass { get; init; } = 1;

    [Unused]
    public Vector2 ShapeSize { get; init; }

    /// <summary>Whether it hits at the first touch, for as long as it touches, or both.</summary>
    public CollisionType CollisionType { get; init; } = CollisionType.ENTER;

    /// <summary>Factor on its damage.</summary>
    [Share(100)]
    public float DamageRatio { get; init; } = 1;

    /// <summary>Chance that a hit does anything; 0 means always.</summary>
    [Share]
    public float HitEffectPro { get; init; }

    /// <summary>What a hit does, on behalf of the caster.</summary>
    public EffetInfo[] HitEffects { get; init; } = [];

    /// <summary>What a hit makes the target do.</summary>
    public EffetInfo[] TargetHitEffect { get; init; } = [];

    /// <summary>What happens where it ends.</summary>
    public EffetInfo[] DestroyEffects { get; init; } = [];

    /// <summary>What it casts itself.</summary>
    [Row(nameof(Tables.InSkill))]
    public int[] Skills { get; init; } = [];

    /// <summary>Seconds before it can hit; below 0 it never does.</summary>
    [Signed]
    public float EffectDelayTime { get; init; }

    /// <summary>Keeps the art's own turn.</summary>
    public bool IsDefaultRotation { get; init; }

    /// <summary>The art is mirrored.</summary>
    public bool IsFlipX { get; init; }

    /// <summary>Mirrored the way the caster faces.</summary>
    public bool IsUseCastFilpX { get; init; }

    /// <summary>Hits for a moment only.</summary>
    public bool Moment { get; init; }

    /// <summary>Destroys bullets that it touches.</summary>
    public bool BlockBullet { get; init; }

    /// <summary>Can be destroyed that way.</summary>
    public bool BeBlocked { get; init; }

    /// <summary>Shown at each hit.</summary>
    [Row(nameof(Tables.InEffectResource), OrNone = true)]
    public int HitEffectAnim { get; init; }

    /// <summary>Shown at the target rather than where they touched.</summary>
    public bool HitEffectAnimUseTargetPos { get; init; }

    [Unused]
    public int SubType { get; init; }

    /// <summary>Played when it starts.</summary>
    [Asset("Sound/Battle/{0}")]
    public string EnterSound { get; init; } = "";

    /// <summary>Played at each hit.</summary>
    [Asset("Sound/Battle/{0}")]
    public string HitSound { get; init; } = "";

    /// <summary>Played when it ends.</summary>
    [Asset("Sound/Battle/{0}")]
    public string RemoveSound { get; init; } = "";

    /// <summary>How it moves.</summary>
    public BulletMoveType MoveType { get; init; }

    /// <summary>Numbers for that movement; what is missing takes its default.</summary>
    [Signed]
    public float[] MoveParams { get; init; } = [];

    /// <summary>A marker that shows first where it will strike.</summary>
    [Row(nameof(Tables.InBulletWarning), OrNone = true)]
    public int WarningID { get; init; }

    /// <summary>Units a second; radians a second for those that circle.</summary>
    public float Speed { get; init; }

    /// <summary>Speed gained each second.</summary>
    [Signed]
    public float Acceleration { get; init; }

    /// <summary>Radians that its art turns each second; 0 lets it face its way.</summary>
    [Signed]
    public float RotateSpeed { get; init; }

    /// <summary>Its art never turns, for straight flights.</summary>
    public bool NoRotate { get; init; }

    /// <summary>Ends after so many units; 0 means never.</summary>
    public float MaxDistance { get; init; }

    /// <summary>Ends after so many hits; -1 means never, 0 never hits.</summary>
    [AtLeast(-1)]
    public int MaxEffectTimes { get; init; } = 1;

    /// <summary>Flies on after its last hit.</summary>
    public bool MaxToNotDestory { get; init; }

    /// <summary>Seconds between two hits on something it keeps touching.</summary>
    public float EffectInterval { get; init; }

    /// <summary>Ends after so many seconds; 0 means never.</summary>
    public float MaxDuration { get; init; }

    /// <summary>What it bounces off.</summary>
    public BulletRefType RefType { get; init; }

    /// <summary>Ends after so many bounces; below 0 it never does.</summary>
    [Signed]
    public int Reflect { get; init; }

    /// <summary>Speed gained at each bounce.</summary>
    [Signed]
    public float ReflectAcceleration { get; init; }

    [Unused]
    public int Transmit { get; init; }
}
