namespace GameConfig.External;

public sealed class WeaponCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int MountId { get; init; }

    public string Name { get; init; } = "";

    public string Desc { get; init; } = "";

    [JsonPropertyName("icon")]
    public string Icon { get; init; } = "";

    public int Quality { get; init; }

    public int Element { get; init; }

    public int Star { get; init; }

    public string Attr { get; init; } = "";

    public int GSkill { get; init; }

    public string UpgradeItem { get; init; } = "";

    public string Spine { get; init; } = "";
}
