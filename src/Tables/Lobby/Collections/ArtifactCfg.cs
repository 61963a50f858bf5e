namespace GameConfig.External;

public sealed class ArtifactCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int ArtifactId { get; init; }

    public int Group { get; init; }

    public string Name { get; init; } = "";

    public string Desc { get; init; } = "";

    [JsonPropertyName("icon")]
    public string Icon { get; init; } = "";

    public int Quality { get; init; }

    public int Element { get; init; }

    public int Star { get; init; }

    [JsonPropertyName("needLv")]
    public int NeedLv { get; init; }

    public Struct.Attribute[] Attributes { get; init; } = [];

    public PropInfo[] UpgradeItem { get; init; } = [];

    public string Spine { get; init; } = "";

    public float SpineScale { get; init; }

    public string SpineAnim { get; init; } = "";
}
