namespace GameConfig.Internal;

/// <summary>A bullet in actor battles.</summary>
public sealed class BattleSkillBulletCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    /// <summary>1 straight, 2 a high arc, 3 standing, 4 a ray.</summary>
    [JsonPropertyName("bulletType")]
    [Between(1, 4)]
    public int BulletType { get; init; } = 1;

    /// <summary>Units a second.</summary>
    [JsonPropertyName("speed")]
    public float Speed { get; init; }

    /// <summary>How far it flies.</summary>
    [JsonPropertyName("maxDictance")]
    public float MaxDictance { get; init; }

    /// <summary>Seconds that standing ones and rays hit.</summary>
    [JsonPropertyName("fiexdAndLaserLiveTime")]
    public float FiexdAndLaserLiveTime { get; init; }

    /// <summary>Height of the arc.</summary>
    [JsonPropertyName("parabolaHeight")]
    public float ParabolaHeight { get; init; }

    /// <summary>Curve of its speed; 1 is even.</summary>
    [JsonPropertyName("ease")]
    public int Ease { get; init; } = 1;

    /// <summary>Seconds before it starts.</summary>
    [JsonPropertyName("startDelay")]
    public float StartDelay { get; init; }

    /// <summary>Its art.</summary>
    [JsonPropertyName("bulletPrefabPath")]
    [Asset("Prefab/Effect/{0}")]
    public string BulletPrefabPath { get; init; } = "";

    /// <summary>How many fly together.</summary>
    [JsonPropertyName("count")]
    [AtLeast(1)]
    public int Count { get; init; } = 1;

    /// <summary>Seconds before each of them, as "0,0.1,0.1"; a single number counts for all.</summary>
    [JsonPropertyName("delayArrStr")]
    public string DelayArrStr { get; init; } = "";

    /// <summary>1 each at its aim, 2 a fan, 3 side by side.</summary>
    [JsonPropertyName("lanuchMode")]
    [Between(1, 3)]
    public int LanuchMode { get; init; } = 1;

    /// <summary>They fly in one direction instead of at the aim; a fan needs it.</summary>
    [JsonPropertyName("haveForward")]
    public bool HaveForward { get; init; }

    /// <summary>That direction, as "x,y"; nothing means towards the target.</summary>
    [JsonPropertyName("lanuchForwardStr")]
    public string LanuchForwardStr { get; init; } = "";

    /// <summary>Degrees between those of a fan.</summary>
    [JsonPropertyName("lanuchAngle")]
    [Signed]
    public float LanuchAngle { get; init; }

    /// <summary>Space between those side by side.</summary>
    [JsonPropertyName("lanuchDistance")]
    public float LanuchDistance { get; init; }

    /// <summary>Actors it bounces off.</summary>
    [JsonPropertyName("ejectionCount")]
    public int EjectionCount { get; init; }

    /// <summary>Walls it bounces off.</summary>
    [JsonPropertyName("boxEjectionCount")]
    public int BoxEjectionCount { get; init; }

    /// <summary>Actors it flies through; 0 sets no limit.</summary>
    [JsonPropertyName("penetrationCount")]
    public int PenetrationCount { get; init; }

    /// <summary>Walls it flies through; 0 sets no limit.</summary>
    [JsonPropertyName("wallPenetrationCount")]
    public int WallPenetrationCount { get; init; }

    [Unused]
    [JsonPropertyName("rootType")]
    public int RootType { get; init; }

    /// <summary>Hits in all.</summary>
    [JsonPropertyName("totalMaxHitCount")]
    public int TotalMaxHitCount { get; init; } = 1;

    /// <summary>Hits on the same actor.</summary>
    [JsonPropertyName("onceMaxHitCount")]
    public int OnceMaxHitCount { get; init; } = 1;

    /// <summary>Whom it hits: 1 what it touches, 2 and 5 a circle, 3 a sector, 4 a rectangle.</summary>
    [JsonPropertyName("checkType")]
    [Between(1, 5)]
    public int CheckType { get; init; } = 1;

    /// <summary>Size of the circle or sector.</summary>
    [JsonPropertyName("checkColliderRange")]
    public float CheckColliderRange { get; init; }

    /// <summary>Degrees of the sector.</summary>
    [JsonPropertyName("checkAngle")]
    public float CheckAngle { get; init; }

    /// <summary>Length of the rectangle.</summary>
    [JsonPropertyName("quadrilateral_long")]
    public float QuadrilateralLong { get; init; }

    /// <summary>Width of the rectangle.</summary>
    [JsonPropertyName("quadrilateral_wide")]
    public float QuadrilateralWide { get; init; }

    [Unused]
    [JsonPropertyName("checkTargetMaxCount")]
    public int CheckTargetMaxCount { get; init; }

    /// <summary>1 friends, 2 enemies, 3 both.</summary>
    [JsonPropertyName("checkTargetCampType")]
    [Between(1, 3)]
    public int CheckTargetCampType { get; init; } = 2;

    /// <summary>Seconds between two hits of standing ones and rays.</summary>
    [JsonPropertyName("fiexdAndLaserCheckTimes")]
    public float FiexdAndLaserCheckTimes { get; init; }

    /// <summary>How often these hit.</summary>
    [JsonPropertyName("fiexdAndLaserCheckCount")]
    public int FiexdAndLaserCheckCount { get; init; }

    /// <summary>Seconds until all is over.</summary>
    [JsonPropertyName("totalTime")]
    [Above(0)]
    public float TotalTime { get; init; } = 1;
}
