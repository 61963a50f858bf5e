namespace GameConfig.Struct;

/// <summary>A kind of equipment.</summary>
public sealed class EquipmentAttributeKey : BeanBase
{
    /// <summary>Ordinary or S grade.</summary>
    public PropType PropType { get; init; } = PropType.Equipment;

    /// <summary>Where it is worn.</summary>
    public BackpackType BackpackType { get; init; }

    /// <summary>Its quality.</summary>
    public PropQuality Quality { get; init; }
}
