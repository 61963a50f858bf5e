namespace GameConfig.External;

/// <summary>Price of a level of wings; the key is the level before.</summary>
public sealed class WingLevelCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The wings it is for.</summary>
    public int Group { get; init; }

    /// <summary>The price.</summary>
    public PropInfo[] UpgradeItem { get; init; } = [];

    /// <summary>Unused.</summary>
    public Struct.Attribute[] Attributes { get; init; } = [];

    /// <summary>Unused.</summary>
    [JsonPropertyName("needStar")]
    public int NeedStar { get; init; }
}
