namespace GameConfig.External;

/// <summary>A hero to collect.</summary>
[Distinct(nameof(Name), nameof(Icon))]
public sealed class HeroInfoCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>His name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    [Row(nameof(Tables.LocalzationUI))]
    public string Name { get; init; } = "";

    /// <summary>What his job is called.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    [Row(nameof(Tables.LocalzationUI))]
    public string JobName { get; init; } = "";

    /// <summary>His job.</summary>
    public Job JobType { get; init; }

    /// <summary>His head.</summary>
    [Sprite("Frame/Head", Name = "Head {0}")]
    public int Icon { get; init; }

    /// <summary>What he fights with when he wears no weapon.</summary>
    [Row(nameof(Tables.InWeapon))]
    public int InBattleDefWeapon { get; init; }

    /// <summary>Stage that must be passed before he can be had; 0 asks for none.</summary>
    [Row(nameof(Tables.TbAreaChapter), OrNone = true)]
    public int ActivateChapter { get; init; }

    /// <summary>His grade, shown as it stands.</summary>
    [JsonPropertyName("score")]
    public string Score { get; init; } = "";

    /// <summary>Price in items.</summary>
    public PropInfo[] ActivateProp { get; init; } = [];

    /// <summary>The product that buys him.</summary>
    [Row(nameof(Tables.TbShopSkus), OrNone = true)]
    public int ActivateProduct { get; init; }

    /// <summary>Cannot be looked at before.</summary>
    public bool LockedHide { get; init; }

    /// <summary>What comes with him.</summary>
    public PropInfo[] UnlockPack { get; init; } = [];

    /// <summary>The film that shows him, on upright screens; 0 for none.</summary>
    [Asset("Video/{0}", OrNone = true)]
    public int PreviewVideo { get; init; }

    /// <summary>Level he comes with.</summary>
    public int DefaultLevel { get; init; }

    /// <summary>Stars he comes with.</summary>
    [AtLeast(1)]
    public int DefaultStar { get; init; } = 1;

    [Unused]
    public int MaxStar { get; init; }

    /// <summary>His weapon is seen in battle.</summary>
    public bool IsShowWeapon { get; init; } = true;

    /// <summary>What he can do, the job's own skill first.</summary>
    [Row(nameof(Tables.TbHeroSkill))]
    public int[] SkillGroup { get; init; } = [];

    [Unused]
    public int[] StarGroup { get; init; } = [];

    /// <summary>His skins, his own first.</summary>
    [Row(nameof(Tables.TbHeroSkin))]
    [Filled(Or = "he has nothing to wear")]
    public int[] SkinGroup { get; init; } = [];

    /// <summary>Who he is.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    [Row(nameof(Tables.LocalzationUI), OrNone = true)]
    public string Desc { get; init; } = "";
}
