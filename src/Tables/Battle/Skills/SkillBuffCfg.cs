namespace GameConfig.Internal;

public sealed class SkillBuffCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Name { get; init; } = "";

    public string Desc { get; init; } = "";

    public string Value { get; init; } = "";

    public int Icon { get; init; }

    public float DamageRatio { get; init; }

    public MysteryRewardType RewardType { get; init; }

    public int Prize { get; init; }

    public SkillQuality Quality { get; init; }

    public EffetInfo Effect { get; init; } = new();

    public EffetInfo[] ExtraEffects { get; init; } = [];

    public ChapterFlag ChapterFlag { get; init; }
}
