namespace GameConfig.Internal;

public sealed class EffectRushCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public EmitterDir EmitterDir { get; init; }

    public float Delay { get; init; }

    public float Duration { get; init; }

    public float Distance { get; init; }

    public string Sound { get; init; } = "";

    public int ChangeDirCount { get; init; }
}
