namespace GameConfig.Internal;

/// <summary>What a talent does in battle.</summary>
public sealed class SkillTalentCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The talent's name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Name { get; init; } = "";

    /// <summary>The first line is shown as it stands, without the value.</summary>
    public bool IsNotFormat { get; init; }

    /// <summary>The value is multiplied by 100 before it is shown.</summary>
    public bool IsNotPercentage { get; init; }

    /// <summary>First line, with a place for the value.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    public string Desc1 { get; init; } = "";

    /// <summary>Second line.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    public string Desc2 { get; init; } = "";

    /// <summary>The first effect; the talent gives its value.</summary>
    public EffetInfo Effect { get; init; } = new();

    /// <summary>Further effects.</summary>
    public EffetInfo[] ExtraEffects { get; init; } = [];

    /// <summary>Kinds of battle in which it works.</summary>
    public ChapterFlag ChapterFlag { get; init; }
}
