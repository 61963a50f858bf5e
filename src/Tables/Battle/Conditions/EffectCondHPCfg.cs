namespace GameConfig.Internal;

public sealed class EffectCondHPCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public CompareMethod Method { get; init; }

    public float Value { get; init; }
}
