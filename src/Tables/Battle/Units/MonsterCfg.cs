namespace GameConfig.Internal;

/// <summary>Any unit but the hero: monsters, boxes, bosses, neutrals and friends.</summary>
public sealed class MonsterCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its art.</summary>
    [Asset("Prefab/Monster/{0}")]
    public Resource Res { get; init; } = new();

    [Unused]
    public int Active { get; init; }

    /// <summary>What it is: decides its side, its drops and what it counts as.</summary>
    public MonsterType Type { get; init; }

    /// <summary>How it behaves.</summary>
    public MonsterAIType AIType { get; init; } = MonsterAIType.NORMAL;

    /// <summary>Template of the brain, for the scripted behaviour.</summary>
    [Asset("Prefab/Brain/{0}", OrNone = true)]
    public string BrainSrc { get; init; } = "";

    /// <summary>The card of the bestiary that counts its deaths.</summary>
    [Row(nameof(Tables.InMonsterCard), OrNone = true)]
    public int CardId { get; init; }

    /// <summary>Drops nothing.</summary>
    public bool CantDropItem { get; init; }

    /// <summary>What it starts from; the map multiplies it.</summary>
    public Struct.Attribute[] Attributes { get; init; } = [];

    /// <summary>What it casts.</summary>
    [Row(nameof(Tables.InSkill))]
    public int[] Skills { get; init; } = [];

    /// <summary>How near the target must be, for each skill.</summary>
    public float[] CastSkillDistance { get; init; } = [];

    /// <summary>Other art for its casts, a list for each skill.</summary>
    public SkillReplaceEffect[][] SkillReplaceArr { get; init; } = [];

    /// <summary>Seconds between two casts.</summary>
    public float SkillGCD { get; init; }

    /// <summary>Size; 0 counts as 1.</summary>
    public float Scale { get; init; }

    /// <summary>Shape of its body.</summary>
    public CollisionShape Shape { get; init; } = CollisionShape.CIRCLE;

    /// <summary>Half the size of its body; 0 takes the art's size.</summary>
    public Vector2 ShapeSize { get; init; }

    /// <summary>What happens when a hero's bullet touches it.</summary>
    public EffetInfo[] HitEffects { get; init; } = [];

    /// <summary>Seconds between two such moments; 0 means in each frame.</summary>
    [Above(0, When = nameof(HitEffects), Or = "a hit acts in every frame")]
    public float HitInterval { get; init; }

    /// <summary>What happens when it touches the hero.</summary>
    public EffetInfo[] CollisionEffects { get; init; } = [];

    /// <summary>Seconds between two such moments; 0 means in each frame.</summary>
    [Above(0, When = nameof(CollisionEffects), Or = "a touch acts in every frame")]
    public float CollisionInterval { get; init; }

    /// <summary>How far it runs before it ends, for runners and shooters.</summary>
    public float Distance { get; init; }

    /// <summary>Pushes nobody and is pushed by nobody.</summary>
    public bool NotCollision { get; init; }

    /// <summary>Who pushes whom: the lower one gives way.</summary>
    public int CollisionLevel { get; init; }

    /// <summary>Heavier bodies give way less; 0 cannot be pushed.</summary>
    public int Mass { get; init; } = 1;

    /// <summary>Shown where it will appear.</summary>
    [Optional]
    [Asset("Prefab/Effect/{0}")]
    public Resource? WarnRes { get; init; }

    /// <summary>What cannot harm it; a bomb that clears the screen spares it with BOMB.</summary>
    public ImmuneType ImmuneType { get; init; }

    /// <summary>Shown on it for as long as it lives.</summary>
    [Row(nameof(Tables.InEffectResource), OrNone = true)]
    public int FlagResID { get; init; }

    /// <summary>What happens where the player kills it.</summary>
    public EffetInfo[] DestroyEffects { get; init; } = [];

    /// <summary>What it puts on itself when it starts.</summary>
    [JsonPropertyName("defAddEffects")]
    public EffetInfo[] DefAddEffects { get; init; } = [];

    /// <summary>Its model in actor battles.</summary>
    [JsonPropertyName("model_id")]
    public int ModelId { get; init; }

    /// <summary>Seconds that its body stays.</summary>
    public float DieDeletDelay { get; init; }

    /// <summary>Its death does not count for the wave.</summary>
    public bool NoCountRecord { get; init; }

    /// <summary>Its height in actor battles.</summary>
    public float Height { get; init; }

    /// <summary>May leave the map.</summary>
    public bool NotMapLimit { get; init; }

    /// <summary>How its health bar appears in actor battles.</summary>
    [JsonPropertyName("blood_show_type")]
    public int BloodShowType { get; init; }

    /// <summary>Style of that bar.</summary>
    [JsonPropertyName("blood_type")]
    public int BloodType { get; init; }

    /// <summary>New colour and how far it reaches; all 0 changes nothing.</summary>
    [AtLeast(0)]
    public Vector4 ChangeColor { get; init; }
}
