namespace GameConfig.Struct;

public sealed class PoolContentInfo : BeanBase
{
    public int EquipmentID { get; init; }

    public int QualityWeightID { get; init; }
}
