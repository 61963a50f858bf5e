namespace GameConfig.Struct;

/// <summary>The strength of equipment.</summary>
public sealed class EquipmentAttributeConfig : BeanBase
{
    /// <summary>Health at level 0.</summary>
    public float BaseHP { get; init; }

    /// <summary>Damage at level 0.</summary>
    public float BaseDamage { get; init; }

    /// <summary>A third value that never grows.</summary>
    public float BasePro { get; init; }

    /// <summary>Health for each level.</summary>
    public float UpgradeHP { get; init; }

    /// <summary>Damage for each level.</summary>
    public float UpgradeDamage { get; init; }
}
