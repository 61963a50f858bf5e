namespace GameConfig.External;

/// <summary>A star of a collected weapon; star 0 is the price of getting it.</summary>
public sealed class WeaponCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The weapon.</summary>
    public int MountId { get; init; }

    [Unused]
    public string Name { get; init; } = "";

    [Unused]
    public string Desc { get; init; } = "";

    [Unused]
    [JsonPropertyName("icon")]
    public string Icon { get; init; } = "";

    [Unused]
    public int Quality { get; init; }

    [Unused]
    public int Element { get; init; }

    /// <summary>The star.</summary>
    public int Star { get; init; }

    [Unused]
    public string Attr { get; init; } = "";

    [Unused]
    public int GSkill { get; init; }

    /// <summary>Price of the next star, as "item,count"; empty at the top.</summary>
    public string UpgradeItem { get; init; } = "";

    [Unused]
    public string Spine { get; init; } = "";
}
