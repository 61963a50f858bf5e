namespace GameConfig.Struct;

/// <summary>A piece of equipment to give away.</summary>
public sealed class EquipmentGetParam : BeanBase
{
    public EquipmentGetParam()
    {
    }

    public EquipmentGetParam(int id, int level, PropQuality quality) =>
        (ID, Level, Quality) = (id, level, quality);

    /// <summary>The item.</summary>
    [Row(nameof(Tables.TbExternalPropItem), OrNone = true)]
    public int ID { get; init; }

    /// <summary>Its level.</summary>
    [AtLeast(1)]
    public int Level { get; init; } = 1;

    /// <summary>Its quality.</summary>
    public PropQuality Quality { get; init; }
}
