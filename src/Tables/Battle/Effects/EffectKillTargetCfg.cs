namespace GameConfig.Internal;

public sealed class EffectKillTargetCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float Progress { get; init; }
}
