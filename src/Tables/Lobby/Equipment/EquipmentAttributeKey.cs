namespace GameConfig.Struct;

public sealed class EquipmentAttributeKey : BeanBase
{
    public PropType PropType { get; init; }

    public BackpackType BackpackType { get; init; }

    public PropQuality Quality { get; init; }
}
