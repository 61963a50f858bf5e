namespace GameConfig.Struct;

/// <summary>A kind of equipment.</summary>
public sealed class EquipmentInfo : BeanBase
{
    public EquipmentInfo()
    {
    }

    public EquipmentInfo(PropQuality quality, BackpackType type) =>
        (Quality, Type) = (quality, type);

    /// <summary>Its quality.</summary>
    public PropQuality Quality { get; init; }

    /// <summary>Where it is worn.</summary>
    public BackpackType Type { get; init; }
}
