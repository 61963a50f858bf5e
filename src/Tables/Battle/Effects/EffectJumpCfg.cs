namespace GameConfig.Internal;

public sealed class EffectJumpCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public EmitterDir EmitterDir { get; init; }

    public float Duration { get; init; }

    public float Height { get; init; }
}
