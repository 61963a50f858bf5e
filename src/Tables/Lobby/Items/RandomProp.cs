namespace GameConfig.External;

/// <summary>A pack with a surprise; the key is the item.</summary>
public sealed class RandomProp : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What may be inside.</summary>
    [Filled]
    public RandomPropWeight[] PropWeight { get; init; } = [];
}
