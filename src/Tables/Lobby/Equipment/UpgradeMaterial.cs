namespace GameConfig.Equipment;

public sealed class UpgradeMaterial : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Level { get; init; }

    public float GoldCoin { get; init; }

    public PropInfo[] DrawingArray { get; init; } = [];
}
