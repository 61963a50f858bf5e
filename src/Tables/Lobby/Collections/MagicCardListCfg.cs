namespace GameConfig.External;

/// <summary>A magic card for the deck.</summary>
[Distinct(nameof(Name), nameof(Icon))]
public sealed class MagicCardListCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its kind.</summary>
    public MagicGroup Type { get; init; }

    /// <summary>Its picture.</summary>
    [Sprite("Icons/Equip")]
    public string Icon { get; init; } = "";

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Name { get; init; } = "";

    /// <summary>What it does, in short.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string SubDesc { get; init; } = "";

    /// <summary>What it does, with places for the values.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Desc { get; init; } = "";

    /// <summary>A text for each place: the values of stars 0 to 3, divided by commas.</summary>
    public string[] DescParams { get; init; } = [];

    /// <summary>What it does without a star.</summary>
    [Row(nameof(Tables.InSkillExt))]
    public int[] Star0SkillExt { get; init; } = [];

    /// <summary>With one star.</summary>
    [Row(nameof(Tables.InSkillExt))]
    public int[] Star1SkillExt { get; init; } = [];

    /// <summary>With two stars.</summary>
    [Row(nameof(Tables.InSkillExt))]
    public int[] Star2SkillExt { get; init; } = [];

    /// <summary>With three stars.</summary>
    [Row(nameof(Tables.InSkillExt))]
    public int[] Star3SkillExt { get; init; } = [];

    /// <summary>Price of each of the three stars.</summary>
    [Length(3)]
    public PropInfo[] UpStarMaterial { get; init; } = [];

    /// <summary>Cards that make this one when all are active; empty for an ordinary card.</summary>
    [Row(nameof(Tables.TbMagicCardList))]
    public int[] ActiveLimit { get; init; } = [];

    /// <summary>Its quality.</summary>
    public PropQuality Quality { get; init; }
}
