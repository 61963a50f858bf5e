namespace GameConfig.Struct;

/// <summary>An item in a pool.</summary>
public sealed class PoolEquipmentWeight : BeanBase
{
    [Unused]
    public int WeightID { get; init; }

    /// <summary>The item.</summary>
    [Row(nameof(Tables.TbExternalPropItem))]
    public int EquipmentID { get; init; }

    /// <summary>Its kind.</summary>
    public PropType Type { get; init; } = PropType.Equipment;

    /// <summary>How likely it is.</summary>
    [Above(0, Or = "it never comes")]
    public int Weight { get; init; } = 1;

    /// <summary>Where it is worn.</summary>
    public BackpackType EquipmentType { get; init; } = BackpackType.NotIn;
}
