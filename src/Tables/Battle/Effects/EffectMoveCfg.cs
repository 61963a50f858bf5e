namespace GameConfig.Internal;

public sealed class EffectMoveCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float Duration { get; init; }

    public float Speed { get; init; }

    public EmitterDir EmitterDir { get; init; }

    public bool IsUpdateDir { get; init; }
}
