namespace GameConfig.External;

/// <summary>A star of a pet, a pair of wings or an artifact; star 0 tells what it is.</summary>
public abstract class CollectionStar : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its rows of levels.</summary>
    public int Group { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    public string Name { get; init; } = "";

    /// <summary>What it is.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    public string Desc { get; init; } = "";

    /// <summary>Its picture.</summary>
    [JsonPropertyName("icon")]
    [Sprite("Icons/Equip", OrNone = true)]
    public string Icon { get; init; } = "";

    [Unused]
    public int Quality { get; init; }

    [Unused]
    public int Element { get; init; }

    /// <summary>The star, from 0 to 5.</summary>
    [Between(0, 5)]
    public int Star { get; init; }

    [Unused]
    [JsonPropertyName("needLv")]
    public int NeedLv { get; init; }

    /// <summary>What it gives, in two entries.</summary>
    [Length(2)]
    public Struct.Attribute[] Attributes { get; init; } = [];

    /// <summary>Price of the next star.</summary>
    public PropInfo[] UpgradeItem { get; init; } = [];

    [Unused]
    public float SpineScale { get; init; } = 1;

    [Unused]
    public string SpineAnim { get; init; } = "idle";

    /// <summary>What the star belongs to.</summary>
    public abstract int ItemId { get; }
}
