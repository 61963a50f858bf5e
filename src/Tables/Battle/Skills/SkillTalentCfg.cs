namespace GameConfig.Internal;

public sealed class SkillTalentCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Name { get; init; } = "";

    public bool IsNotFormat { get; init; }

    public bool IsNotPercentage { get; init; }

    public string Desc1 { get; init; } = "";

    public string Desc2 { get; init; } = "";

    public EffetInfo Effect { get; init; } = new();

    public EffetInfo[] ExtraEffects { get; init; } = [];

    public ChapterFlag ChapterFlag { get; init; }
}
