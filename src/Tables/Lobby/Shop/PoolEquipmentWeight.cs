namespace GameConfig.Struct;

public sealed class PoolEquipmentWeight : BeanBase
{
    public int WeightID { get; init; }

    public int EquipmentID { get; init; }

    public PropType Type { get; init; }

    public int Weight { get; init; }

    public BackpackType EquipmentType { get; init; }
}
