namespace GameConfig.Equipment;

/// <summary>Price of raising equipment by one level; the key is the level before.</summary>
public sealed class UpgradeMaterial : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    public int Level { get; init; }

    /// <summary>Gold.</summary>
    public float GoldCoin { get; init; }

    /// <summary>Drawings, one entry for each place in the order of BackpackType.</summary>
    [Length(6)]
    public PropInfo[] DrawingArray { get; init; } = [];
}
