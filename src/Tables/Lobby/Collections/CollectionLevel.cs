namespace GameConfig.External;

/// <summary>Price of a level in a collection; the key is the level before.</summary>
public abstract class CollectionLevel : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Whom it is for: all with this group.</summary>
    public int Group { get; init; }

    /// <summary>The price.</summary>
    public PropInfo[] UpgradeItem { get; init; } = [];

    [Unused]
    public Struct.Attribute[] Attributes { get; init; } = [];

    [Unused]
    [JsonPropertyName("needStar")]
    public int NeedStar { get; init; }
}
