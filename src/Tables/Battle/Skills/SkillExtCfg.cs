namespace GameConfig.Internal;

public sealed class SkillExtCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Name { get; init; } = "";

    public string Desc { get; init; } = "";

    public float[] DescValue { get; init; } = [];

    public int Level { get; init; }

    public string[] Anims { get; init; } = [];

    public SkillType Type { get; init; }

    public float CD { get; init; }

    public float DamageRatio { get; init; }

    public EffetInfo Effect { get; init; } = new();

    public EffetInfo[] ExtraEffects { get; init; } = [];

    public ChapterFlag ChapterFlag { get; init; }
}
