namespace GameConfig.Internal;

public sealed class EffectCondStandCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Duration { get; init; }
}
