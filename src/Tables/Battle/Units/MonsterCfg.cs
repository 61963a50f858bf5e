namespace GameConfig.Internal;

public sealed class MonsterCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public Resource Res { get; init; } = new();

    public int Active { get; init; }

    public MonsterType Type { get; init; }

    public MonsterAIType AIType { get; init; }

    public string BrainSrc { get; init; } = "";

    public int CardId { get; init; }

    public bool CantDropItem { get; init; }

    public Struct.Attribute[] Attributes { get; init; } = [];

    public int[] Skills { get; init; } = [];

    public float[] CastSkillDistance { get; init; } = [];

    public SkillReplaceEffect[][] SkillReplaceArr { get; init; } = [];

    public float SkillGCD { get; init; }

    public float Scale { get; init; }

    public CollisionShape Shape { get; init; }

    public Vector2 ShapeSize { get; init; }

    public EffetInfo[] HitEffects { get; init; } = [];

    public float HitInterval { get; init; }

    public EffetInfo[] CollisionEffects { get; init; } = [];

    public float CollisionInterval { get; init; }

    public float Distance { get; init; }

    public bool NotCollision { get; init; }

    public int CollisionLevel { get; init; }

    public int Mass { get; init; }

    [Optional]
    public Resource? WarnRes { get; init; }

    public ImmuneType ImmuneType { get; init; }

    public int FlagResID { get; init; }

    public EffetInfo[] DestroyEffects { get; init; } = [];

    [JsonPropertyName("defAddEffects")]
    public EffetInfo[] DefAddEffects { get; init; } = [];

    [JsonPropertyName("model_id")]
    public int ModelId { get; init; }

    public float DieDeletDelay { get; init; }

    public bool NoCountRecord { get; init; }

    public float Height { get; init; }

    public bool NotMapLimit { get; init; }

    [JsonPropertyName("blood_show_type")]
    public int BloodShowType { get; init; }

    [JsonPropertyName("blood_type")]
    public int BloodType { get; init; }

    public Vector4 ChangeColor { get; init; }
}
