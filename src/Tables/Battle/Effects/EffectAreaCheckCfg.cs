namespace GameConfig.Internal;

public sealed class EffectAreaCheckCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float Interval { get; init; }

    public float Time { get; init; }

    public int EffectRes { get; init; }

    public EffetInfo[] TriggerEffect { get; init; } = [];
}
