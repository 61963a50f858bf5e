namespace GameConfig.Struct;

public sealed class EquipmentGetParam : BeanBase
{
    public EquipmentGetParam()
    {
    }

    public EquipmentGetParam(int id, int level, PropQuality quality) =>
        (ID, Level, Quality) = (id, level, quality);

    public int ID { get; init; }

    public int Level { get; init; }

    public PropQuality Quality { get; init; }
}
