namespace GameConfig.External;

/// <summary>A star of a collected weapon; star 0 is the price of getting it.</summary>
public sealed class WeaponCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The weapon.</summary>
    public int MountId { get; init; }

    /// <summary>Unused.</summary>
    public string Name { get; init; } = "";

    /// <summary>Unused.</summary>
    public string Desc { get; init; } = "";

    /// <summary>Unused.</summary>
    [JsonPropertyName("icon")]
    public string Icon { get; init; } = "";

    /// <summary>Unused.</summary>
    public int Quality { get; init; }

    /// <summary>Unused.</summary>
    public int Element { get; init; }

    /// <summary>The star.</summary>
    public int Star { get; init; }

    /// <summary>Unused.</summary>
    public string Attr { get; init; } = "";

    /// <summary>Unused.</summary>
    public int GSkill { get; init; }

    /// <summary>Price of the next star, as "item,count"; empty at the top.</summary>
    public string UpgradeItem { get; init; } = "";

    /// <summary>Unused.</summary>
    public string Spine { get; init; } = "";
}
