namespace GameConfig.Shop;

/// <summary>Packs that are on offer.</summary>
public sealed class PackLimitedOpen : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The kind.</summary>
    public LimitedType Type { get; init; }
}
