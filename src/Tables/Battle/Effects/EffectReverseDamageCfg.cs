namespace GameConfig.Internal;

public sealed class EffectReverseDamageCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float Pro { get; init; }
}
