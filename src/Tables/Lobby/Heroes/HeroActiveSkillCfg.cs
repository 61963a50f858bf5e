namespace GameConfig.External;

/// <summary>A skill that a hero learns and puts on a button.</summary>
[Distinct(nameof(Name), nameof(IconID))]
public sealed class HeroActiveSkillCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The hero who may start with it.</summary>
    [Row(nameof(Tables.TbHeroInfo), OrNone = true)]
    public int HeroId { get; init; }

    /// <summary>In the game.</summary>
    public bool Active { get; init; } = true;

    /// <summary>Its icon, which the windows show with and without its plate.</summary>
    [Sprite("Icons/SkillArt")]
    public int IconID { get; init; }

    /// <summary>Only one skill of a group can be learned.</summary>
    public int Group { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    [Row(nameof(Tables.LocalzationUI))]
    public string Name { get; init; } = "";

    /// <summary>Hidden by the old skill screen.</summary>
    public bool AutoBattleUse { get; init; }

    /// <summary>The skill that must be learned before.</summary>
    [Row(nameof(Tables.TbHeroActiveSkill), OrNone = true)]
    public int ParentSkill { get; init; }

    /// <summary>With any entry it goes onto a free button when learned.</summary>
    public int[] Pos { get; init; } = [];

    /// <summary>It works with these weapons only; none means with all.</summary>
    public WeaponType[] NeedWeaponType { get; init; } = [];

    /// <summary>What it does.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    [Row(nameof(Tables.LocalzationUI), OrNone = true)]
    public string Desc { get; init; } = "";

    /// <summary>Its element.</summary>
    public Element DamageType { get; init; } = Element.PHYSICS;

    /// <summary>Player level that it needs.</summary>
    [AtLeast(1)]
    public int UnlockLimitPlayerLv { get; init; } = 1;

    /// <summary>The first is cast at every level, the other four tell how soon later levels come back; empty for skills that only help others.</summary>
    [Row(nameof(Tables.InSkill))]
    public int[] InSkills { get; init; } = [];

    /// <summary>What level 1 adds to that cast; its numbers fill the description.</summary>
    [Row(nameof(Tables.InSkillExt))]
    public int[] HitEffectsLv1 { get; init; } = [];

    /// <summary>What level 2 adds.</summary>
    [Row(nameof(Tables.InSkillExt))]
    public int[] HitEffectsLv2 { get; init; } = [];

    /// <summary>What level 3 adds.</summary>
    [Row(nameof(Tables.InSkillExt))]
    public int[] HitEffectsLv3 { get; init; } = [];

    /// <summary>What level 4 adds.</summary>
    [Row(nameof(Tables.InSkillExt))]
    public int[] HitEffectsLv4 { get; init; } = [];

    /// <summary>What level 5 adds.</summary>
    [Row(nameof(Tables.InSkillExt))]
    public int[] HitEffectsLv5 { get; init; } = [];
}
