namespace GameConfig.Equipment;

public sealed class UpperLevel : BeanBase
{
    [Key]
    public int ID { get; init; }

    public PropQuality Quality { get; init; }

    public int Upper { get; init; }
}
