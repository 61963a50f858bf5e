namespace GameConfig.External;

/// <summary>A star of one pair of wings; star 0 tells what they are.</summary>
public sealed class WingCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The wings.</summary>
    public int WingId { get; init; }

    /// <summary>Their rows of levels.</summary>
    public int Group { get; init; }

    /// <summary>Their name.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    public string Name { get; init; } = "";

    /// <summary>What they are.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    public string Desc { get; init; } = "";

    /// <summary>Their picture.</summary>
    [JsonPropertyName("icon")]
    [Sprite("Icons/Equip")]
    public string Icon { get; init; } = "";

    /// <summary>Behind the picture.</summary>
    [Sprite("Icons/Common")]
    public string IconBg { get; init; } = "";

    /// <summary>Unused.</summary>
    public int Quality { get; init; }

    /// <summary>Unused.</summary>
    public int Element { get; init; }

    /// <summary>The star, from 0 to 5.</summary>
    public int Star { get; init; }

    /// <summary>Unused.</summary>
    [JsonPropertyName("needLv")]
    public int NeedLv { get; init; }

    /// <summary>What they give, in two entries.</summary>
    public Struct.Attribute[] Attributes { get; init; } = [];

    /// <summary>Price of the next star.</summary>
    public PropInfo[] UpgradeItem { get; init; } = [];

    /// <summary>Their figure; the last star with one is worn.</summary>
    [Asset("Prefab/Wing/{0}")]
    public string Spine { get; init; } = "";

    /// <summary>Size of the figure.</summary>
    public float SpineScale { get; init; } = 1;

    /// <summary>Unused.</summary>
    public float SceneScale { get; init; }

    /// <summary>What the figure does.</summary>
    public string SpineAnim { get; init; } = "idle";
}
