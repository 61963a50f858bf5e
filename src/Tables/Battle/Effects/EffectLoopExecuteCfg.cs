namespace GameConfig.Internal;

public sealed class EffectLoopExecuteCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int LoopTimes { get; init; }

    public float Duration { get; init; }

    public EffetInfo[] Effects { get; init; } = [];
}
