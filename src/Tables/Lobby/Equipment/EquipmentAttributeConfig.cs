namespace GameConfig.Struct;

public sealed class EquipmentAttributeConfig : BeanBase
{
    public float BaseHP { get; init; }

    public float BaseDamage { get; init; }

    public float BasePro { get; init; }

    public float UpgradeHP { get; init; }

    public float UpgradeDamage { get; init; }
}
