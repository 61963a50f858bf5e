namespace GameConfig.Struct;

/// <summary>An item in the window with the odds.</summary>
public sealed class PoolContentInfo : BeanBase
{
    /// <summary>The item.</summary>
    [Row(nameof(Tables.TbExternalPropItem))]
    public int EquipmentID { get; init; }

    /// <summary>The quality under which it stands.</summary>
    public int QualityWeightID { get; init; }
}
