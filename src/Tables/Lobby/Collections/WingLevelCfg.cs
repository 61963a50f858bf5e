namespace GameConfig.External;

public sealed class WingLevelCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Group { get; init; }

    public PropInfo[] UpgradeItem { get; init; } = [];

    public Struct.Attribute[] Attributes { get; init; } = [];

    [JsonPropertyName("needStar")]
    public int NeedStar { get; init; }
}
