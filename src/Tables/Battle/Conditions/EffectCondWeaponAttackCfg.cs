namespace GameConfig.Internal;

public sealed class EffectCondWeaponAttackCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Times { get; init; }
}
