namespace GameConfig.Internal;

/// <summary>A run that keeps steering.</summary>
public sealed class EffectRampageCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Where to.</summary>
    public EmitterDir EmitterDir { get; init; }

    /// <summary>Seconds.</summary>
    public float Duration { get; init; } = 1;

    /// <summary>Units a second.</summary>
    public float Speed { get; init; }
}
