namespace GameConfig.Internal;

public sealed class EffectCureCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public CureType Type { get; init; }

    public float Precent { get; init; }

    public float Value { get; init; }
}
