namespace GameConfig.Struct;

public sealed class EquipmentInfo : BeanBase
{
    public EquipmentInfo()
    {
    }

    public EquipmentInfo(PropQuality quality, BackpackType type) =>
        (Quality, Type) = (quality, type);

    public PropQuality Quality { get; init; }

    public BackpackType Type { get; init; }
}
