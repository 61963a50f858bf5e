namespace GameConfig.Internal;

public sealed class EffectCondKillsCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Count { get; init; }
}
