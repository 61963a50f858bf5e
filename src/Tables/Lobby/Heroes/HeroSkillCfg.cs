namespace GameConfig.External;

/// <summary>Something a hero can do by himself, better with his level.</summary>
public sealed class HeroSkillCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>How it works.</summary>
    public HeroSkillType SkillType { get; init; }

    /// <summary>Its icon.</summary>
    [Sprite("Icons/Skill")]
    public int IconID { get; init; }

    /// <summary>Its film; 0 means none.</summary>
    [Asset("Video/{0}", OrNone = true)]
    public int VedioClipID { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    [Row(nameof(Tables.LocalzationUI), OrNone = true)]
    public string Name { get; init; } = "";

    /// <summary>Its stages, by rising level.</summary>
    [Filled]
    [Rising(nameof(HeroSkill.UnlockLevel))]
    public HeroSkill[] Skill { get; init; } = [];
}
