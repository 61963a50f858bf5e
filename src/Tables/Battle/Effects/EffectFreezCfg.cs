namespace GameConfig.Internal;

public sealed class EffectFreezCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float Duration { get; init; }
}
