namespace GameConfig.Internal;

public sealed class EffectCondSpecialKillsCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Count { get; init; }
}
