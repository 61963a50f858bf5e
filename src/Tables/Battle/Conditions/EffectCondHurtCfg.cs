namespace GameConfig.Internal;

public sealed class EffectCondHurtCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public DamageType Type { get; init; }

    public float Times { get; init; }

    public int CastHaveBuffId { get; init; }
}
