namespace GameConfig.External;

/// <summary>What a hero wears.</summary>
[Distinct(nameof(Name), nameof(Icon))]
public sealed class HeroSkinCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>His head in it.</summary>
    [Sprite("Frame/Head", Name = "Head {0}")]
    public int Icon { get; init; }

    /// <summary>Can be worn.</summary>
    public bool Active { get; init; } = true;

    /// <summary>Comes with the hero.</summary>
    public bool AutoUnlock { get; init; }

    /// <summary>Template of the body.</summary>
    [Asset("Prefab/Hero/{0}")]
    public int ResourceID { get; init; }

    /// <summary>The figure's data and skin.</summary>
    [Asset("ArtRaw/Skeleton/Hero/{0}/{0}_SkeletonData")]
    public string SkeletonName { get; init; } = "";

    /// <summary>Atlas with other hair; empty keeps it.</summary>
    [JsonPropertyName("hairSpineName")]
    public string HairSpineName { get; init; } = "";

    /// <summary>What he holds when he wears no weapon.</summary>
    [Row(nameof(Tables.InWeapon))]
    public int DefWeapon { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    [Row(nameof(Tables.LocalzationUI))]
    public string Name { get; init; } = "";

    /// <summary>What it is.</summary>
    [JsonPropertyName("desc")]
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    [Row(nameof(Tables.LocalzationUI), OrNone = true)]
    public string Desc { get; init; } = "";

    /// <summary>Price in items.</summary>
    public PropInfo[] ActivateProp { get; init; } = [];

    /// <summary>The product that buys it.</summary>
    [Row(nameof(Tables.TbShopSkus), OrNone = true)]
    public int ActivateProduct { get; init; }

    /// <summary>What it does, on the screen and in battle.</summary>
    [Row(nameof(Tables.InSkillExt))]
    public int[] SkillExtID { get; init; } = [];

    /// <summary>A skill that it brings.</summary>
    [Row(nameof(Tables.InSkill), OrNone = true)]
    public int SkinActvieSkill { get; init; }

    [Unused]
    public Struct.Attribute[] Attributes { get; init; } = [];
}
