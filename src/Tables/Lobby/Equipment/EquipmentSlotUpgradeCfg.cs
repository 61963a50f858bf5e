/*
 * Carries one row keyed by ID, whose two cost members are plain text, unlike the PropInfo arrays
 * that UpgradeMaterial uses for prices.
 */
namespace GameConfig.Equipment;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class EquipmentSlotUpgradeCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Tag { get; init; } = "";

    public int Pos { get; init; }

    public int Attr { get; init; }

    public int Value { get; init; }

    public string CostMt1 { get; init; } = "";

    public string CostMt2 { get; init; } = "";
}
