namespace GameConfig.Internal;

public sealed class BattleSkillBulletCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    [JsonPropertyName("bulletType")]
    public int BulletType { get; init; }

    [JsonPropertyName("speed")]
    public float Speed { get; init; }

    [JsonPropertyName("maxDictance")]
    public float MaxDictance { get; init; }

    [JsonPropertyName("fiexdAndLaserLiveTime")]
    public float FiexdAndLaserLiveTime { get; init; }

    [JsonPropertyName("parabolaHeight")]
    public float ParabolaHeight { get; init; }

    [JsonPropertyName("ease")]
    public int Ease { get; init; }

    [JsonPropertyName("startDelay")]
    public float StartDelay { get; init; }

    [JsonPropertyName("bulletPrefabPath")]
    public string BulletPrefabPath { get; init; } = "";

    [JsonPropertyName("count")]
    public int Count { get; init; }

    [JsonPropertyName("delayArrStr")]
    public string DelayArrStr { get; init; } = "";

    [JsonPropertyName("lanuchMode")]
    public int LanuchMode { get; init; }

    [JsonPropertyName("haveForward")]
    public bool HaveForward { get; init; }

    [JsonPropertyName("lanuchForwardStr")]
    public string LanuchForwardStr { get; init; } = "";

    [JsonPropertyName("lanuchAngle")]
    public float LanuchAngle { get; init; }

    [JsonPropertyName("lanuchDistance")]
    public float LanuchDistance { get; init; }

    [JsonPropertyName("ejectionCount")]
    public int EjectionCount { get; init; }

    [JsonPropertyName("boxEjectionCount")]
    public int BoxEjectionCount { get; init; }

    [JsonPropertyName("penetrationCount")]
    public int PenetrationCount { get; init; }

    [JsonPropertyName("wallPenetrationCount")]
    public int WallPenetrationCount { get; init; }

    [JsonPropertyName("rootType")]
    public int RootType { get; init; }

    [JsonPropertyName("totalMaxHitCount")]
    public int TotalMaxHitCount { get; init; }

    [JsonPropertyName("onceMaxHitCount")]
    public int OnceMaxHitCount { get; init; }

    [JsonPropertyName("checkType")]
    public int CheckType { get; init; }

    [JsonPropertyName("checkColliderRange")]
    public float CheckColliderRange { get; init; }

    [JsonPropertyName("checkAngle")]
    public float CheckAngle { get; init; }

    [JsonPropertyName("quadrilateral_long")]
    public float QuadrilateralLong { get; init; }

    [JsonPropertyName("quadrilateral_wide")]
    public float QuadrilateralWide { get; init; }

    [JsonPropertyName("checkTargetMaxCount")]
    public int CheckTargetMaxCount { get; init; }

    [JsonPropertyName("checkTargetCampType")]
    public int CheckTargetCampType { get; init; }

    [JsonPropertyName("fiexdAndLaserCheckTimes")]
    public float FiexdAndLaserCheckTimes { get; init; }

    [JsonPropertyName("fiexdAndLaserCheckCount")]
    public int FiexdAndLaserCheckCount { get; init; }

    [JsonPropertyName("totalTime")]
    public float TotalTime { get; init; }
}
