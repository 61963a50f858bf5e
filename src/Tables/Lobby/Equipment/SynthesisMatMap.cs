namespace GameConfig.Equipment;

public sealed class SynthesisMatMap : BeanBase
{
    [Key]
    public int ID { get; init; }

    public BackpackType BackPackType { get; init; }

    public PropQuality Quality { get; init; }

    public int PropID { get; init; }
}
