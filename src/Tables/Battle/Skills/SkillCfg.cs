namespace GameConfig.Internal;

public sealed class SkillCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Name { get; init; } = "";

    public string Icon { get; init; } = "";

    public int Pos { get; init; }

    public string Desc { get; init; } = "";

    public int Level { get; init; }

    public Element DmgType { get; init; }

    public int CanDoStep2 { get; init; }

    public string[] Anims { get; init; } = [];

    public float AnimScale { get; init; }

    public float AnimDelay { get; init; }

    public EffetInfo[] FrontEffect { get; init; } = [];

    public bool UseAnimOver { get; init; }

    public SkillType Type { get; init; }

    public SkillDoBySubType SubType { get; init; }

    public bool ForceEnemy { get; init; }

    public SkillQuality Quality { get; init; }

    public int WeaponID { get; init; }

    public float[] DescValue { get; init; } = [];

    public float GCD { get; init; }

    public float CD { get; init; }

    public bool FixedCD { get; init; }

    public float SkillLimitTime { get; init; }

    public int ChargeTimes { get; init; }

    public float DamageRatio { get; init; }

    public int CastVFX { get; init; }

    public bool CastVFXFllowCaster { get; init; }

    public EffetInfo[] Effect { get; init; } = [];

    public EffetInfo[] ExtraEffects { get; init; } = [];

    public EffetInfo[] ExtraEffects2 { get; init; } = [];

    public bool ExtraEffectsToAllIndex { get; init; }
}
