namespace GameConfig.Internal;

/// <summary>Met after so many weapon attacks.</summary>
public sealed class EffectCondWeaponAttackCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Attacks.</summary>
    [AtLeast(1)]
    public int Times { get; init; }
}
