namespace GameConfig.Internal;

/// <summary>A card of the mystery shop: a gift for the rest of the run.</summary>
[Distinct(nameof(Name), nameof(Icon))]
public sealed class SkillBuffCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationUI))]
    public string Name { get; init; } = "";

    /// <summary>What it does, with a place for the value.</summary>
    [Row(nameof(Tables.LocalzationUI))]
    public string Desc { get; init; } = "";

    /// <summary>Text for the place in the description.</summary>
    public string Value { get; init; } = "";

    /// <summary>Its icon.</summary>
    [Sprite("Icons/SkillArt")]
    public int Icon { get; init; }

    /// <summary>Factor on the damage of its effects; 0 counts as 1.</summary>
    [Share(100)]
    public float DamageRatio { get; init; }

    /// <summary>Offers under which it may appear.</summary>
    public MysteryRewardType RewardType { get; init; } = MysteryRewardType.FREE;

    /// <summary>Price in diamonds.</summary>
    public int Prize { get; init; }

    /// <summary>Colour of its frame.</summary>
    public SkillQuality Quality { get; init; } = SkillQuality.BLUE;

    /// <summary>The first effect on the hero.</summary>
    public EffetInfo Effect { get; init; } = new();

    /// <summary>Further effects.</summary>
    public EffetInfo[] ExtraEffects { get; init; } = [];

    /// <summary>Kinds of battle in which it is offered.</summary>
    public ChapterFlag ChapterFlag { get; init; }
}
