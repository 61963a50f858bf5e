namespace GameConfig.Struct;

public sealed class EquipmentEntryInfo : BeanBase
{
    public PropQuality Quality { get; init; }

    public int Entry { get; init; }
}
