namespace GameConfig.Internal;

public sealed class EffectCondReviveCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Times { get; init; }
}
