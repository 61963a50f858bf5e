namespace GameConfig.Internal;

public sealed class EffectQueueCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public EffetInfo[] Effects { get; init; } = [];

    public float Interval { get; init; }
}
