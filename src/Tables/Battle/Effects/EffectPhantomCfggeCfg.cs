namespace GameConfig.Internal;

public sealed class EffectPhantomCfggeCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float Pro { get; init; }

    public int MonsterId { get; init; }

    public int Count { get; init; }
}
